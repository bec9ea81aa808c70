import {useCallback, useRef} from 'react';
import Animated, {SlideInRight, SlideOutLeft} from 'react-native-reanimated';
import {CheckboxView, type CheckboxViewHandle, NextButtonWithContainer} from '@/components/answers';
import {LabelText, TitleText} from '@/components/texts';
import {afterInteractions} from '@/core/afterInteractions';
import {createStyles, scaleSizeByHeight} from '@/core/theme';
import {useDisabledBackButton} from '@/hooks/focus';
import {useIsWhiteListing} from '@/hooks/member';
import {useScrollHandler} from '@/hooks/useScrollHandler';
import {strings} from '@/resources/strings';
import {context} from '@/stores/context';
import {knownGender} from '@/stores/quiz/knownGender';
import {QuizQuestionIds} from '@/stores/quiz/quizState';
import {QuestionScreenContainer} from '../QuestionScreenContainer';
import type {QuestionScreenProps} from '../questionScreen';
import {getQuizQuestionImage, getQuizQuestionImageStyle} from './illustrations';
import {useQuizQuestion} from './useQuizQuestion';

/** The others have few options and a picture. */
const SCROLLING: (string | undefined)[] = [
  QuizQuestionIds.GenderIdentityQuestion,
  QuizQuestionIds.SexualOrientationQuestion,
  QuizQuestionIds.SexualIdentityQuestion,
  QuizQuestionIds.RelationshipGoals,
  QuizQuestionIds.LookingForQuestion,
];

type HeadingProps = {questionId?: string; question?: string};

const Heading = ({questionId, question}: HeadingProps) => {
  const isWhiteListing = useIsWhiteListing();
  if (questionId !== QuizQuestionIds.SexualIdentityQuestion) {
    return <TitleText text={question} />;
  }
  return (
    <>
      <TitleText
        text={isWhiteListing ? strings['sexual-identity-question-title-white-listing'] : question}
      />
      <LabelText
        text={
          isWhiteListing
            ? strings['sexual-identity-question-subtitle-white-listing']
            : strings['sexual-identity-question-subtitle']
        }
        style={styles.subtitle}
      />
    </>
  );
};

type IllustrationProps = {questionId?: string; selected: string[]};

const Illustration = ({questionId, selected}: IllustrationProps) => {
  const image = getQuizQuestionImage(questionId, selected);
  return image ? (
    <Animated.Image
      key={String(image)}
      entering={SlideInRight}
      exiting={SlideOutLeft}
      source={image}
      resizeMode="contain"
      style={[styles.illustration, getQuizQuestionImageStyle(questionId, selected)]}
    />
  ) : null;
};

/** Shows any question that is answered by choosing among options. */
export const QuestionScreenGeneric = (props: QuestionScreenProps) => {
  useDisabledBackButton();
  const list = useRef<CheckboxViewHandle>(null);
  const scrollToOption = useCallback(
    (index: number) => afterInteractions(() => list.current?.scrollToIndex({index})),
    [],
  );
  const {questionId, question, answers, selected, isMultipleAnswers, canAddCustom, ...on} =
    useQuizQuestion(props, scrollToOption);
  const scroll = useScrollHandler();
  const isScrolling = SCROLLING.includes(questionId);
  return (
    <QuestionScreenContainer>
      <CheckboxView
        ref={list}
        options={answers}
        selected={selected}
        onToggle={on.handleToggle}
        multiSelection={isMultipleAnswers}
        gender={knownGender()}
        canAddCustom={canAddCustom}
        onRemoveCustom={context.quiz.actions.removeCustomDesire}
        scrollEnabled={isScrolling}
        {...scroll.listProps}
        style={[styles.list, scroll.listAnimatedStyle]}
        ListHeaderComponent={<Heading questionId={questionId} question={question} />}
        ListFooterComponent={<Illustration questionId={questionId} selected={selected} />}
      />
      <NextButtonWithContainer
        disabled={selected.length === 0}
        onPress={on.onNextPress}
        animatedContainerStyle={isScrolling && scroll.buttonContainerAnimatedStyle}
      />
    </QuestionScreenContainer>
  );
};

const styles = createStyles({
  list: {borderTopColor: '$frenchLilacLight'},
  subtitle: {marginTop: scaleSizeByHeight(12)},
  illustration: {alignSelf: 'center'},
});
