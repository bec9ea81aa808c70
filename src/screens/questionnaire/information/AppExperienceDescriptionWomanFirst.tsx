import {LabelText} from '@/components/texts';
import {createStyles, deviceWidth, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {useIsWhiteListing} from '@/hooks/member';
import {Resources} from '@/resources';
import type {QuestionScreenProps} from '../questionScreen';
import {InformationScreen, lift, pictureBox} from './InformationScreen';

export const AppExperienceDescriptionWomanFirst = ({navigation, route}: QuestionScreenProps) => {
  const {strings, images} = Resources;
  const labels = useIsWhiteListing()
    ? [
        strings['registration-quiz-app-experience-woman-first-description-1-white-listing'],
        strings['registration-quiz-app-experience-woman-first-description-2-white-listing'],
      ]
    : [
        strings['registration-quiz-app-experience-woman-first-description-1'],
        strings['registration-quiz-app-experience-woman-first-description-2'],
      ];
  return (
    <InformationScreen
      title={strings['registration-quiz-app-experience-woman-first-title']}
      picture={images.appExperienceWomanFirst()}
      pictureStyle={styles.picture}
      button={strings['registration-quiz-app-experience-woman-first-button']}
      onPress={() => route.params?.onComplete?.(navigation, route.name)}
    >
      {labels.map(label => (
        <LabelText key={label} text={label} style={styles.label} />
      ))}
    </InformationScreen>
  );
};

const styles = createStyles({
  picture: {
    ...pictureBox(deviceWidth - 2 * scaleSize(24), 0.975),
    bottom: lift({wide: -100, small: 60, usual: 130}),
  },
  label: {marginBottom: scaleSizeByHeight(12)},
});
