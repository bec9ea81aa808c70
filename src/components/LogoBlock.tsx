import {View} from 'react-native';
import {createStyles, scaleSize} from '@/core/theme';
import {isIOS} from '@/platform/device';
import {VectorAnimation} from '@/platform/vectorAnimation';
// Not through `Resources`: this is the first picture, which waits for no other animation or text.
import {logoAnimation} from '@/resources/logoAnimation';
import {startStrings} from '@/resources/strings/startStrings';
import {LabelText} from './texts/LabelText';
import {TitleText} from './texts/TitleText';

type LogoBlockProps = {
  /** The logo plays once; otherwise its first frame stands. */
  isPlaying?: boolean;
  onFinish?: () => void;
  /** Stands in place of the motto. */
  subtitle?: string;
};

/** Logo, name and motto, as the start and the start screens show them. */
export const LogoBlock = ({isPlaying = false, onFinish, subtitle}: LogoBlockProps) => (
  <View style={styles.block}>
    <VectorAnimation
      source={logoAnimation()}
      autoPlay={isPlaying}
      loop={false}
      style={styles.logo}
      onFinish={onFinish}
    />
    <LabelText text={startStrings.orvel} style={styles.name} />
    {subtitle ? (
      <LabelText text={subtitle} style={styles.subtitle} />
    ) : (
      <TitleText text={startStrings['initial-screen-title']} size="medium" style={styles.title} />
    )}
  </View>
);

const styles = createStyles({
  block: {alignItems: 'center'},
  logo: {width: scaleSize(157), height: scaleSize(154)},
  // Drawn with the logo: these sizes do not follow the screen's.
  name: {
    top: -13,
    marginLeft: isIOS ? 10 : 4,
    fontFamily: '$brandFontFamily',
    fontSize: 29,
    fontWeight: '200',
    lineHeight: 43,
    letterSpacing: 6,
  },
  title: {
    marginTop: scaleSize(32),
    fontSize: scaleSize(35),
    lineHeight: scaleSize(41),
    textAlign: 'center',
  },
  subtitle: {marginTop: scaleSize(32), textAlign: 'center'},
});
