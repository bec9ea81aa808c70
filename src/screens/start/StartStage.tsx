import {type ReactNode, useEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {LogoBlock} from '@/components/LogoBlock';
import {Entrance} from '@/components/motion/Entrance';
import {bottomInset, createStyles, scaleSize} from '@/core/theme';
import {withLayoutAnimation} from '@/core/utilities/withLayoutAnimation';
import {preloadRoutes} from '@/navigation/preloadRoutes';
import {VectorAnimation} from '@/platform/vectorAnimation';
import {logoAnimation} from '@/resources/logoAnimation';
import {DeveloperMode} from '@/services/developerMode/DeveloperMode';
import {LongPressArea} from './LongPressArea';

type StartStageProps = {
  /** What comes in below the logo once that has played. */
  children: ReactNode;
  /** From the logo to what is below it. */
  gap: number;
  /** Takes the place of the motto when the logo has played. */
  subtitle?: string;
};

/** A logo that cannot be played must keep nobody out. */
const LONGEST_LOGO = 4000;

const switchDeveloperMode = () => DeveloperMode.shared().switch();

/** The logo plays in the middle; then it makes room for the ways to sign in. */
export const StartStage = ({children, gap, subtitle}: StartStageProps) => {
  const [isPlaying, setPlaying] = useState(false);
  const [isLogoOver, setLogoOver] = useState(false);
  const endLogo = () => {
    if (!isLogoOver) {
      withLayoutAnimation(setLogoOver)(true);
    }
  };
  useEffect(() => {
    if (isLogoOver) {
      // Not sooner: nothing may keep the buttons waiting.
      preloadRoutes(['Register', 'Terms']);
      return;
    }
    const timer = setTimeout(() => withLayoutAnimation(setLogoOver)(true), LONGEST_LOGO);
    return () => clearTimeout(timer);
  }, [isLogoOver]);

  return (
    <View style={[styles.stage, isLogoOver && styles.withRoom]}>
      <LongPressArea
        minimumDuration={2500}
        maximumTravel={200}
        hitSlop={30}
        onLongPress={switchDeveloperMode}
      >
        <LogoBlock isPlaying={isPlaying} subtitle={isLogoOver ? subtitle : undefined}>
          <VectorAnimation
            source={logoAnimation()}
            loop={false}
            style={StyleSheet.absoluteFill}
            onStart={() => setPlaying(true)}
            onFinish={endLogo}
          />
        </LogoBlock>
      </LongPressArea>
      {isLogoOver && (
        <Entrance from="bottom" style={[styles.ways, {marginTop: gap}]}>
          {children}
        </Entrance>
      )}
    </View>
  );
};

const styles = createStyles({
  stage: {flex: 1, alignItems: 'center', justifyContent: 'center'},
  withRoom: {justifyContent: 'flex-end'},
  ways: {
    width: '100%',
    paddingHorizontal: scaleSize(24),
    paddingBottom: scaleSize(15) + bottomInset,
  },
});
