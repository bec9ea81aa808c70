import {
  Image,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import {Redevu, type RedevuEvents} from '@/analytics';
import {Button} from '@/components/buttons';
import {LabelText} from '@/components/texts';
import {createStyles, deviceWidth, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {tabBarHeightWithOffset} from '@/navigation/home/tabBarStyles';
import {LinearGradient} from '@/platform/linearGradient';
import {strings} from '@/resources/strings';
import {QuizFillingHelper} from '@/screens/questionnaire/QuizFillingHelper';

type PlaceholderProps = {
  picture: ImageSourcePropType;
  /** Where the picture begins. */
  top?: number;
  clickEvent: RedevuEvents;
};

const BottomWhiteGradient = ({style}: {style: StyleProp<ViewStyle>}) => (
  <LinearGradient colors={['#FFFFFF00', '#FFFFFF']} locations={[0, 0.24]} style={style} />
);

/** For a member who came for an AI companion: real people come after the questionnaire. */
export const AiBotFlowEmptyListPlaceholder = ({picture, top = 0, clickEvent}: PlaceholderProps) => {
  const start = () => {
    QuizFillingHelper.continueQuiz();
    Redevu.trackEventLazy(clickEvent);
  };
  return (
    <View style={[styles.screen, {paddingTop: top}]}>
      <Image source={picture} resizeMode="contain" style={styles.picture} />
      <BottomWhiteGradient style={[styles.topFade, {top: top - scaleSize(175)}]} />
      <View style={styles.foot}>
        <BottomWhiteGradient style={StyleSheet.absoluteFill} />
        <LabelText text={strings['ai-bot-flow-empty-list-title']} style={styles.text} />
        <Button title={strings['start-mingling']} onPress={start} />
      </View>
    </View>
  );
};

const across = {position: 'absolute', left: 0, right: 0} as const;

const styles = createStyles({
  screen: {flex: 1, overflow: 'hidden', backgroundColor: '$white'},
  picture: {width: deviceWidth, height: deviceWidth / 0.61},
  topFade: {...across, height: scaleSize(250), transform: [{rotate: '180deg'}]},
  foot: {
    ...across,
    bottom: 0,
    height: scaleSizeByHeight(373),
    justifyContent: 'flex-end',
    paddingHorizontal: scaleSize(24),
    paddingBottom: tabBarHeightWithOffset + scaleSizeByHeight(29),
  },
  text: {textAlign: 'center', marginBottom: scaleSizeByHeight(24)},
});
