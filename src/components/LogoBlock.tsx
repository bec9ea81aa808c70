import {View} from 'react-native';
import {createStyles, scaleSize} from '@/core/theme';
import {isIOS} from '@/platform/device';
import {VectorAnimation} from '@/platform/vectorAnimation';
import {Resources} from '@/resources';
import {LabelText} from './texts/LabelText';
import {TitleText} from './texts/TitleText';

type LogoBlockProps = {
  /** The logo plays once; otherwise its first frame stands. */
  isPlaying?: boolean;
  onFinish?: () => void;
};

/** Logo, name and motto, as the start and the start screen show them. */
export const LogoBlock = ({isPlaying = false, onFinish}: LogoBlockProps) => (
  <View style={styles.block}>
    <VectorAnimation
      source={Resources.animations.logoAnimation()}
      autoPlay={isPlaying}
      loop={false}
      style={styles.logo}
      onFinish={onFinish}
    />
    <LabelText text={Resources.strings.orvel} style={styles.name} />
    <TitleText
      text={Resources.strings['initial-screen-title']}
      size="medium"
      style={styles.title}
    />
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
});
