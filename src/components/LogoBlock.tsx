import type {ReactNode} from 'react';
import {Image, View} from 'react-native';
import {createStyles, scaleSize} from '@/core/theme';
import {isIOS} from '@/platform/device';
// Not through `Resources`: this is the first picture, which waits for no animation or other text.
import {startImages} from '@/resources/startImages';
import {startStrings} from '@/resources/strings/startStrings';
import {LabelText} from './texts/LabelText';
import {TitleText} from './texts/TitleText';

type LogoBlockProps = {
  /** The animation of the logo. */
  children?: ReactNode;
  /** The animation shows, and the still logo makes room for it. */
  isPlaying?: boolean;
  /** Stands in place of the motto. */
  subtitle?: string;
};

/** Logo, name and motto, as the start and the start screens show them. */
export const LogoBlock = ({children, isPlaying = false, subtitle}: LogoBlockProps) => (
  <View style={styles.block}>
    <View style={styles.logo}>
      {!isPlaying && (
        // Several screens draw it one after the other, so it must be there in its first frame.
        <Image
          source={startImages.logo()}
          defaultSource={startImages.logo()}
          fadeDuration={0}
          style={styles.logo}
        />
      )}
      {children}
    </View>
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
