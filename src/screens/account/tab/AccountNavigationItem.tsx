import type {ReactNode} from 'react';
import {type StyleProp, View, type ViewStyle} from 'react-native';
import {TouchableWrapper} from '@/components/buttons';
import {ForwardArrow} from '@/components/ForwardArrow';
import {LabelText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';

type AccountNavigationItemProps = {
  title: string;
  subtitle?: string;
  style?: StyleProp<ViewStyle>;
  /** In place of the arrow; `null` for nothing. */
  rightComponent?: ReactNode;
  onPress?: () => void;
};

export const AccountNavigationItem = ({
  title,
  subtitle,
  style,
  rightComponent = ARROW,
  onPress,
}: AccountNavigationItemProps) => (
  <TouchableWrapper
    accessibilityRole="button"
    accessibilityLabel={subtitle ? `${title}: ${subtitle}` : title}
    disabled={!onPress}
    style={[styles.row, style]}
    onPress={onPress}
  >
    <View style={styles.texts}>
      <LabelText text={title} />
      {subtitle ? <LabelText text={subtitle} style={styles.subtitle} /> : null}
    </View>
    {rightComponent}
  </TouchableWrapper>
);

const ARROW = <ForwardArrow />;

const styles = createStyles({
  row: {
    minHeight: scaleSize(56),
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: scaleSize(12),
    paddingHorizontal: scaleSize(16),
    borderRadius: scaleSize(14),
    backgroundColor: '$white',
  },
  texts: {flex: 1},
  subtitle: {fontWeight: '600'},
});
