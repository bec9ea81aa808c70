import {Image, ScrollView, View} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {Button} from '@/components/buttons';
import {LabelText, TitleText} from '@/components/texts';
import {createStyles, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {useDisabledBackButton} from '@/hooks/focus';
import {useCameraPermissions} from '@/hooks/media/useCameraPermissions';
import {RegistrationQuizRoutes} from '@/navigation/routes';
import {isIOS} from '@/platform/device';
import {Resources} from '@/resources';
import {QuestionScreenContainer} from '../QuestionScreenContainer';
import type {QuestionScreenProps} from '../questionScreen';
import {useStepNumber} from '../useStepNumber';

const SIZE = isIOS ? 'large' : 'small';

/** Says why a selfie is needed, and opens the camera for it. */
export const VerificationQuestion = ({navigation, route}: QuestionScreenProps) => {
  useDisabledBackButton();
  const {strings, images} = Resources;
  const step = useStepNumber(route.name);
  const {checkPermissions} = useCameraPermissions();

  const openCamera = () => {
    checkPermissions(() =>
      navigation.navigate(RegistrationQuizRoutes.VerificationPhotoUpload, {...route.params}),
    );
    Redevu.trackEventLazy(RedevuEvents.RegistrationSelfieCheckClickNext, {step});
  };
  return (
    <QuestionScreenContainer>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <TitleText text={strings['verification-question-title']} />
        <LabelText
          size={SIZE}
          text={strings['verification-question-subtitle-1']}
          style={styles.label}
        />
        <LabelText
          size={SIZE}
          text={strings['verification-question-subtitle-2']}
          style={styles.label}
        />
        <View style={styles.free}>
          <Image source={images.verificationExample()} style={styles.example} />
        </View>
        <Button title={strings['verification-question-button-ready']} onPress={openCamera} />
      </ScrollView>
    </QuestionScreenContainer>
  );
};

const styles = createStyles({
  content: {
    flexGrow: 1,
    paddingTop: scaleSize(16),
    paddingHorizontal: scaleSize(24),
    paddingBottom: scaleSizeByHeight(48),
  },
  label: {marginTop: scaleSizeByHeight(12)},
  free: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: scaleSizeByHeight(16),
  },
  example: {
    width: scaleSizeByHeight(231),
    height: scaleSizeByHeight(231),
    borderRadius: scaleSize(14),
  },
});
