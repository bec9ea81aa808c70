import type {ReactNode} from 'react';
import {type StyleProp, type TextStyle, View} from 'react-native';
import {ItemHeight} from '@/components/answers/CheckboxItem';
import {TouchableWrapper} from '@/components/buttons';
import {LabelText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';

type EditAccountListTextItemProps = {
  title: string;
  value?: string;
  valueOnNewRow?: boolean;
  titleStyle?: StyleProp<TextStyle>;
  /** Without it the row only tells. */
  onPress?: () => void;
  /** Draws the value below the title in another way. */
  children?: ReactNode;
};

export const EditAccountListTextItem = ({
  title,
  value = '',
  valueOnNewRow = false,
  titleStyle,
  onPress,
  children,
}: EditAccountListTextItemProps) => (
  <TouchableWrapper
    accessibilityRole="button"
    accessibilityLabel={value ? `${title}: ${value}` : title}
    disabled={!onPress}
    style={styles.row}
    onPress={onPress}
  >
    <View style={styles.line}>
      <LabelText text={title} style={titleStyle} />
      {!valueOnNewRow && (
        <LabelText size="small" type="info" text={value} numberOfLines={1} style={styles.value} />
      )}
    </View>
    {valueOnNewRow &&
      value !== '' &&
      (children ?? <LabelText size="small" type="info" text={value} />)}
  </TouchableWrapper>
);

const styles = createStyles({
  row: {minHeight: ItemHeight, justifyContent: 'center', paddingVertical: scaleSize(12)},
  line: {flexDirection: 'row', alignItems: 'center', gap: scaleSize(12)},
  value: {flex: 1, textAlign: 'right'},
});
