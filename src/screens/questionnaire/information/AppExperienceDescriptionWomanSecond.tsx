import {LabelText} from '@/components/texts';
import {createStyles, deviceWidth, isLowScreen, scaleSizeByHeight} from '@/core/theme';
import {useIsWhiteListing} from '@/hooks/member';
import {Resources} from '@/resources';
import {
  RatingCollectorService,
  TriggerRatingCollectionPlace,
} from '@/services/rating/RatingCollectorService';
import type {QuestionScreenProps} from '../questionScreen';
import {InformationScreen, lift, pictureBox} from './InformationScreen';

export const AppExperienceDescriptionWomanSecond = ({navigation, route}: QuestionScreenProps) => {
  const {strings, images} = Resources;
  const isWhiteListing = useIsWhiteListing();
  const labels = [
    isWhiteListing
      ? strings['registration-quiz-app-experience-woman-second-description-1-white-listing']
      : strings['registration-quiz-app-experience-woman-second-description-1'],
    strings['registration-quiz-app-experience-woman-second-description-2'],
  ];
  const goOn = () => {
    if (route.params?.onComplete) {
      route.params.onComplete(navigation, route.name);
      RatingCollectorService.shared().triggerRateAppModal(
        TriggerRatingCollectionPlace.WomanAppExperience,
      );
    }
  };
  return (
    <InformationScreen
      title={strings['registration-quiz-app-experience-woman-second-title']}
      picture={
        isWhiteListing
          ? images.appExperienceWomanSecondWhiteListing()
          : images.appExperienceWomanSecond()
      }
      pictureStyle={styles.picture}
      button={strings['registration-quiz-app-experience-woman-second-button']}
      onPress={goOn}
    >
      {labels.map(label => (
        <LabelText key={label} text={label} style={styles.label} />
      ))}
    </InformationScreen>
  );
};

const styles = createStyles({
  picture: {
    ...pictureBox(deviceWidth * (isLowScreen ? 0.83 : 1), 1.035),
    bottom: lift({wide: -70, small: 50, usual: 120}),
  },
  label: {marginBottom: scaleSizeByHeight(12)},
});
