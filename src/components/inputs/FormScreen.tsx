import type {ReactNode, Ref} from 'react';
import {ScrollView, View} from 'react-native';
import {createStyles, scaleSize} from '@/core/theme';
import {useKeyboard} from '@/hooks/keyboard';

type FormScreenProps = {
  /** Titles and fields, at the top. */
  children: ReactNode;
  picture?: ReactNode;
  /** At the bottom, above the keyboard. */
  footer: ReactNode;
  /** From the footer to the edge. */
  bottomGap?: number;
  ref?: Ref<ScrollView>;
};

/** A white page with a form. A tap beside the fields puts the keyboard away. */
export const FormScreen = ({
  children,
  picture,
  footer,
  bottomGap = scaleSize(48),
  ref,
}: FormScreenProps) => {
  const keyboardHeight = useKeyboard();
  return (
    <ScrollView
      ref={ref}
      style={styles.page}
      contentContainerStyle={[styles.content, {paddingBottom: keyboardHeight}]}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
    >
      <View style={styles.upper}>{children}</View>
      {picture}
      <View style={[styles.lower, {paddingBottom: bottomGap}]}>{footer}</View>
    </ScrollView>
  );
};

const styles = createStyles({
  page: {flex: 1, backgroundColor: '$white'},
  content: {flexGrow: 1, justifyContent: 'space-between'},
  upper: {paddingTop: scaleSize(24), paddingHorizontal: scaleSize(24)},
  lower: {paddingHorizontal: scaleSize(24)},
});
