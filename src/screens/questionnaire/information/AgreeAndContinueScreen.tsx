import {Image, ScrollView, View} from 'react-native';
import {Button} from '@/components/buttons';
import {LabelText, TitleText} from '@/components/texts';
import {
  createStyles,
  deviceWidth,
  isSmallDeviceScreen,
  scaleSize,
  scaleSizeByHeight,
} from '@/core/theme';
import {useDisabledBackButton} from '@/hooks/focus';
import {useIsWhiteListing} from '@/hooks/member';
import {useAction} from '@/hooks/useAction';
import {Resources} from '@/resources';
import {QuestionScreenContainer} from '../QuestionScreenContainer';
import {QuizFillingHelper} from '../QuizFillingHelper';
import {useIsWoman} from '../useIsWoman';
import {lift, pictureBox} from './InformationScreen';

/** The last step: from here the member enters the application. */
export const AgreeAndContinueScreen = () => {
  useDisabledBackButton();
  const {strings, images} = Resources;
  const isWhiteListing = useIsWhiteListing();
  const isWoman = useIsWoman();
  const {run, isRunning} = useAction(() => QuizFillingHelper.goToApp(isWhiteListing));
  const womanSubtitle = isWhiteListing
    ? strings['agree-and-continue-screen-woman-subtitle-white-listing']
    : strings['agree-and-continue-screen-woman-subtitle'];
  return (
    <QuestionScreenContainer style={styles.screen}>
      <Image source={images.agreeAndContinue()} resizeMode="contain" style={styles.picture} />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <View>
          <TitleText
            text={
              isWoman
                ? strings['agree-and-continue-screen-woman-title']
                : strings['agree-and-continue-screen-man-title']
            }
          />
          <LabelText
            text={isWoman ? womanSubtitle : strings['agree-and-continue-screen-man-subtitle']}
            style={styles.subtitle}
          />
        </View>
        <Button
          title={strings['agree-and-continue-screen-button-title']}
          loading={isRunning}
          onPress={run}
        />
      </ScrollView>
    </QuestionScreenContainer>
  );
};

const styles = createStyles({
  // The picture fades into it.
  screen: {backgroundColor: '$white'},
  picture: {
    position: 'absolute',
    alignSelf: 'center',
    ...pictureBox(deviceWidth, 0.48),
    bottom: lift({wide: -400, small: -160, usual: 0}, isSmallDeviceScreen),
  },
  content: {
    flexGrow: 1,
    justifyContent: 'space-between',
    gap: scaleSize(16),
    paddingHorizontal: scaleSize(24),
    paddingBottom: scaleSizeByHeight(48),
  },
  subtitle: {marginTop: scaleSizeByHeight(12)},
});
