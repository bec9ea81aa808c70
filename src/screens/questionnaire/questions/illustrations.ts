import {RelationshipPreferencePreferences as Preference} from '@/api/enumerations';
import {isSmallScreen, scaleSizeByHeight} from '@/core/theme';
import {images} from '@/resources/images';
import {QuizQuestionIds} from '@/stores/quiz/quizState';

const box = (width: number, height: number, marginTop: number, smallScreenFactor: number) => {
  const factor = isSmallScreen ? smallScreenFactor : 1;
  return {
    width: scaleSizeByHeight(width) * factor,
    height: scaleSizeByHeight(height) * factor,
    marginTop: scaleSizeByHeight(marginTop),
  };
};

const preferenceBox = box(198, 273, 16, 0.6);

const preferenceImages = new Map<string | undefined, () => number>([
  [Preference.Monoamorous, images.relationshipPreferenceMonoQuestionImage],
  [Preference.Polyamorous, images.relationshipPreferencePolyQuestionImage],
  [Preference.Ambiamorous, images.relationshipPreferenceAmbiQuestionImage],
]);

const partnerIllustration = (chosen: string | undefined) => {
  if (!chosen) {
    return {image: images.partnerQuestionImage, style: box(295, 290, 20, 0.8)};
  }
  return chosen === 'have-partner'
    ? {image: images.partnerHaveQuestionImage, style: box(258, 272, 28, 0.8)}
    : {image: images.partnerSingleQuestionImage, style: box(136, 280, 24, 0.8)};
};

const illustration = (questionId: string | undefined, [chosen]: string[]) => {
  if (questionId === QuizQuestionIds.RelationshipPreferenceQuestion) {
    const image = preferenceImages.get(chosen) ?? images.relationshipPreferenceQuestionImage;
    return {image, style: preferenceBox};
  }
  return questionId === QuizQuestionIds.PartnerQuestion ? partnerIllustration(chosen) : undefined;
};

/** The picture under the options, which follows what is chosen; two questions have one. */
export const getQuizQuestionImage = (questionId: string | undefined, selected: string[]) =>
  illustration(questionId, selected)?.image();

export const getQuizQuestionImageStyle = (questionId: string | undefined, selected: string[]) =>
  illustration(questionId, selected)?.style;
