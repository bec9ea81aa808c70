import type {ReactNode} from 'react';
import {type ImageSourcePropType, ScrollView, View} from 'react-native';
import {ImageButton} from '@/components/buttons/ImageButton';
import {appTheme, createStyles, topInset} from '@/core/theme';
import {useKeyboard} from '@/hooks/keyboard';

type ToolPageProps = {left: ReactNode; right: ReactNode; children: ReactNode; footer?: ReactNode};

/** A header with two controls above a form that scrolls. */
export const ToolPage = ({left, right, children, footer}: ToolPageProps) => {
  const keyboardHeight = useKeyboard();
  return (
    <>
      <View style={styles.header}>
        {left}
        {right}
      </View>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.form, {paddingBottom: keyboardHeight + 64}]}
      >
        {children}
      </ScrollView>
      {footer}
    </>
  );
};

type HeaderIconProps = {image: ImageSourcePropType; label: string; onPress: () => void};

export const HeaderIcon = ({image, label, onPress}: HeaderIconProps) => (
  <ImageButton
    image={image}
    accessibilityLabel={label}
    tint={appTheme.$black}
    style={styles.button}
    iconStyle={styles.icon}
    onPress={onPress}
  />
);

const styles = createStyles({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: topInset,
    padding: 8,
  },
  form: {gap: 16, paddingTop: 12, paddingHorizontal: 20},
  button: {width: 44, height: 44, backgroundColor: 'transparent'},
  icon: {width: 24, height: 24},
});
