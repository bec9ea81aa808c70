import {type ComponentProps, useEffect, useRef, useState} from 'react';
import {type ImageSourcePropType, Keyboard, Pressable, ScrollView} from 'react-native';
import Animated, {SlideInRight} from 'react-native-reanimated';
import {NextButtonWithContainer} from '@/components/answers';
import {KeyboardAvoidingView, TextInput} from '@/components/inputs';
import {LabelText, TitleText} from '@/components/texts';
import {createStyles, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {withLayoutAnimation} from '@/core/utilities/withLayoutAnimation';
import {useDisabledBackButton} from '@/hooks/focus';
import {useKeyboard} from '@/hooks/keyboard';
import {QuestionScreenContainer} from '../QuestionScreenContainer';

type TypedAnswerScreenProps = {
  title?: string;
  subtitle?: string;
  /** Shown while nobody writes. */
  illustration: ImageSourcePropType;
  field: ComponentProps<typeof TextInput>;
  isReady: boolean;
  isSaving?: boolean;
  onNext: () => void;
};

/** The keyboard needs so long to make room. */
const KEYBOARD_LEAVES = 150;

/** A question that is answered in the member's own words. */
export const TypedAnswerScreen = ({
  title,
  subtitle,
  illustration,
  field,
  isReady,
  isSaving,
  onNext,
}: TypedAnswerScreenProps) => {
  useDisabledBackButton();
  const content = useRef<ScrollView>(null);
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [hasIllustration, setIllustration] = useState(false);
  const isWriting = useKeyboard() > 0;

  useEffect(() => () => clearTimeout(leaving.current), []);

  const stopWriting = () => {
    Keyboard.dismiss();
    clearTimeout(leaving.current);
    leaving.current = setTimeout(() => {
      withLayoutAnimation(setIllustration)(true);
    }, KEYBOARD_LEAVES);
  };
  const startWriting = () => {
    clearTimeout(leaving.current);
    setIllustration(false);
  };

  return (
    <QuestionScreenContainer>
      <KeyboardAvoidingView>
        <ScrollView
          ref={content}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.content}
          onLayout={() => isWriting && content.current?.scrollToEnd()}
        >
          <Pressable accessible={false} focusable={false} style={styles.page} onPress={stopWriting}>
            <TitleText text={title} />
            {subtitle && <LabelText text={subtitle} style={styles.subtitle} />}
            <TextInput
              accessibilityLabel={field.placeholder}
              {...field}
              autoFocus
              style={[styles.field, field.style]}
              onFocus={startWriting}
            />
            {hasIllustration && (
              <Animated.Image
                entering={SlideInRight}
                source={illustration}
                resizeMode="contain"
                style={styles.illustration}
              />
            )}
          </Pressable>
        </ScrollView>
        <NextButtonWithContainer
          disabled={!isReady}
          loading={isSaving}
          onPress={onNext}
          containerStyle={[styles.button, isWriting && styles.buttonByKeyboard]}
        />
      </KeyboardAvoidingView>
    </QuestionScreenContainer>
  );
};

const styles = createStyles({
  content: {flexGrow: 1},
  page: {
    flexGrow: 1,
    paddingTop: scaleSize(16),
    paddingHorizontal: scaleSize(24),
    cursor: 'auto',
  },
  subtitle: {marginTop: scaleSizeByHeight(12)},
  field: {marginTop: scaleSizeByHeight(24)},
  illustration: {
    alignSelf: 'center',
    width: '100%',
    height: scaleSizeByHeight(250),
    marginTop: 'auto',
  },
  button: {position: 'relative'},
  buttonByKeyboard: {paddingTop: scaleSize(16), paddingBottom: scaleSize(16)},
});
