import {useEffect} from 'react';
import {Image, ScrollView} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {NextButtonWithContainer} from '@/components/answers';
import {LabelText, TitleText} from '@/components/texts';
import {
  createStyles,
  isSmallScreen,
  isWideScreen,
  scaleSize,
  scaleSizeByHeight,
  screenWidth,
} from '@/core/theme';
import {useDisabledBackButton} from '@/hooks/focus';
import {useAddMediaActions} from '@/hooks/media/useAddMediaActions';
import {useIsWhiteListing} from '@/hooks/member';
import {useEffectEvent} from '@/hooks/useEffectEvent';
import {RegistrationQuizRoutes} from '@/navigation/routes';
import {Resources} from '@/resources';
import {pictureBox} from '../information/InformationScreen';
import {QuestionScreenContainer} from '../QuestionScreenContainer';
import type {QuestionScreenProps} from '../questionScreen';
import {useIsWoman} from '../useIsWoman';
import {useStepNumber} from '../useStepNumber';

const {strings, images} = Resources;

const MAN_LABELS = [
  strings['photo-question-man-subtitle-1'],
  strings['photo-question-man-subtitle-2'],
];
const WOMAN_LABELS = [
  strings['photo-question-woman-subtitle-1'],
  strings['photo-question-woman-subtitle-2'],
  strings['photo-question-woman-subtitle-3'],
];
const WHITE_LISTING_LABELS = [strings['photo-question-subtitle-white-listing']];

/** Asks for the member's first photo. */
export const PhotoQuestion = ({navigation, route}: QuestionScreenProps) => {
  useDisabledBackButton();
  const isWhiteListing = useIsWhiteListing();
  const isWoman = useIsWoman();
  const step = useStepNumber(route.name);

  const openUpload = (params?: object) =>
    navigation.navigate(RegistrationQuizRoutes.PhotoUpload, {...route.params, ...params});
  const {openAddMediaActionsSheet, selectedMedia} = useAddMediaActions({
    shouldUpload: false,
    onTakeByCameraPress: openUpload,
  });
  const showPicked = useEffectEvent(() => openUpload({photoFromGallery: selectedMedia}));
  useEffect(() => {
    if (selectedMedia) {
      showPicked();
    }
  }, [selectedMedia]);

  const add = () => {
    openAddMediaActionsSheet();
    Redevu.trackEvent(RedevuEvents.RegistrationAddPhotoClickNext, {step});
  };
  const genderLabels = isWoman ? WOMAN_LABELS : MAN_LABELS;
  return (
    <QuestionScreenContainer>
      <Image
        source={
          isWhiteListing
            ? images.addPhotoQuestionImageWhiteListing()
            : images.addPhotoQuestionImage()
        }
        resizeMode="contain"
        style={[styles.picture, isWoman ? styles.pictureForWomen : styles.pictureForMen]}
      />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <TitleText text={strings['photo-question-title']} />
        {(isWhiteListing ? WHITE_LISTING_LABELS : genderLabels).map(label => (
          <LabelText key={label} text={label} />
        ))}
      </ScrollView>
      <NextButtonWithContainer
        title={strings['photo-question-button-add']}
        onPress={add}
        containerStyle={styles.button}
      />
    </QuestionScreenContainer>
  );
};

const fullWidth = isWideScreen ? screenWidth / 1.7 : screenWidth;
const sunk = (depth: number) => (isSmallScreen ? -scaleSizeByHeight(depth) : 0);

const styles = createStyles({
  picture: {position: 'absolute', alignSelf: 'center'},
  pictureForMen: {...pictureBox(fullWidth, 0.767), bottom: sunk(60)},
  // Women read more lines above it.
  pictureForWomen: {...pictureBox(fullWidth - 2 * 19, 0.767), bottom: sunk(80)},
  content: {
    gap: scaleSize(12),
    paddingTop: scaleSize(16),
    paddingHorizontal: scaleSize(24),
    paddingBottom: scaleSizeByHeight(150),
  },
  button: {paddingTop: 0, borderTopWidth: 0, backgroundColor: 'transparent'},
});
