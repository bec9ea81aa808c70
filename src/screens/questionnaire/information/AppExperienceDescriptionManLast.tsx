import {Image, View} from 'react-native';
import {NextButtonWithContainer} from '@/components/answers';
import {TitleText} from '@/components/texts';
import {createStyles, deviceWidth, isSmallScreen, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {useDisabledBackButton} from '@/hooks/focus';
import {useIsWhiteListing} from '@/hooks/member';
import {Resources} from '@/resources';
import {QuestionScreenContainer} from '../QuestionScreenContainer';
import type {QuestionScreenProps} from '../questionScreen';
import {pictureBox} from './InformationScreen';

export const AppExperienceDescriptionManLast = ({navigation, route}: QuestionScreenProps) => {
  useDisabledBackButton();
  const {strings, images} = Resources;
  const isWhiteListing = useIsWhiteListing();
  return (
    <QuestionScreenContainer>
      <View>
        <TitleText
          text={strings['registration-quiz-app-experience-man-last-title']}
          style={styles.title}
        />
        <Image
          source={
            isWhiteListing
              ? images.appExperienceManLastWhiteListing()
              : images.appExperienceManLast()
          }
          resizeMode="contain"
          style={styles.picture}
        />
      </View>
      <NextButtonWithContainer
        title={strings['registration-quiz-app-experience-man-last-button']}
        onPress={() => route.params?.onComplete?.(navigation, route.name)}
        containerStyle={styles.button}
      />
    </QuestionScreenContainer>
  );
};

const styles = createStyles({
  // There is no header here; its place belongs to the content.
  title: {
    marginTop: -scaleSizeByHeight(isSmallScreen ? 42 : 22),
    marginHorizontal: scaleSize(24),
  },
  picture: {
    ...pictureBox(deviceWidth, 0.798),
    marginTop: -scaleSizeByHeight(isSmallScreen ? 60 : 20),
  },
  button: {paddingTop: 0, borderTopWidth: 0, backgroundColor: 'transparent'},
});
