import {Image, View} from 'react-native';
import {NextButtonWithContainer} from '@/components/answers';
import {LabelText, TitleText} from '@/components/texts';
import {createStyles, deviceWidth, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {useIsLocationEnabled} from '@/hooks/access';
import {useDisabledBackButton} from '@/hooks/focus';
import {openSystemSettings} from '@/platform/systemSettings';
import {Resources} from '@/resources';
import {QuestionScreenContainer} from '../QuestionScreenContainer';
import type {QuestionScreenProps} from '../questionScreen';

/** Leads to the system settings, where the member can let Orvel know where they are. */
export const LocationRequestQuestion = ({navigation, route}: QuestionScreenProps) => {
  useDisabledBackButton();
  const {strings, images} = Resources;
  const isGranted = useIsLocationEnabled();

  const goOn = () => route.params?.onComplete?.(navigation, route.name);
  return (
    <QuestionScreenContainer>
      <View style={styles.content}>
        <TitleText text={strings['location-request-screen-title']} />
        <LabelText text={strings['location-request-screen-subtitle']} style={styles.subtitle} />
        <Image
          source={images.locationRequestImage2()}
          resizeMode="contain"
          style={styles.picture}
        />
      </View>
      <NextButtonWithContainer
        title={strings['location-request-screen-button']}
        onPress={isGranted ? goOn : () => openSystemSettings().then(goOn, goOn)}
      />
    </QuestionScreenContainer>
  );
};

const styles = createStyles({
  content: {flex: 1, paddingTop: scaleSize(16), paddingHorizontal: scaleSize(24)},
  subtitle: {marginTop: scaleSizeByHeight(12)},
  picture: {
    alignSelf: 'center',
    width: deviceWidth - 2 * scaleSize(24),
    height: scaleSizeByHeight(375),
    marginTop: scaleSizeByHeight(24),
  },
});
