import {View} from 'react-native';
import {LabelText} from '@/components/texts';
import {createStyles, deviceWidth, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {useIsWhiteListing} from '@/hooks/member';
import {Resources} from '@/resources';
import type {QuestionScreenProps} from '../questionScreen';
import {InformationScreen, lift, pictureBox} from './InformationScreen';

export const AppExperienceDescriptionMan = ({navigation, route}: QuestionScreenProps) => {
  const {strings, images} = Resources;
  const isWhiteListing = useIsWhiteListing();
  const lines = isWhiteListing
    ? [
        strings['registration-quiz-app-experience-man-description-1-white-listing'],
        strings['registration-quiz-app-experience-man-description-2-white-listing'],
        strings['registration-quiz-app-experience-man-description-3-white-listing'],
      ]
    : [
        strings['registration-quiz-app-experience-man-description-1'],
        strings['registration-quiz-app-experience-man-description-2'],
        strings['registration-quiz-app-experience-man-description-3'],
      ];
  return (
    <InformationScreen
      title={
        isWhiteListing
          ? strings['registration-quiz-app-experience-man-title-white-listing']
          : strings['registration-quiz-app-experience-man-title']
      }
      picture={isWhiteListing ? images.appExperienceManWhiteListing() : images.appExperienceMan()}
      pictureStyle={styles.picture}
      button={strings['registration-quiz-app-experience-man-button']}
      onPress={() => route.params?.onComplete?.(navigation, route.name)}
    >
      <View style={styles.lines}>
        {lines.map(line => (
          <View key={line} style={styles.line}>
            <View style={styles.dot} />
            <LabelText text={line} style={styles.text} />
          </View>
        ))}
      </View>
    </InformationScreen>
  );
};

const styles = createStyles({
  picture: {
    ...pictureBox(deviceWidth, 0.786),
    bottom: lift({wide: -290, small: -90, usual: 0}),
  },
  lines: {gap: scaleSizeByHeight(8)},
  line: {flexDirection: 'row'},
  dot: {
    width: scaleSize(4),
    height: scaleSize(4),
    borderRadius: scaleSize(2),
    marginTop: scaleSize(10),
    marginHorizontal: scaleSize(8),
    backgroundColor: '$woodSmoke',
  },
  text: {flex: 1},
});
