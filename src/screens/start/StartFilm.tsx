import {type ReactNode, useState} from 'react';
import type {ViewStyle} from 'react-native';
import {Entrance} from '@/components/motion/Entrance';
import {TransitionView} from '@/components/motion/TransitionView';
import {createStyles} from '@/core/theme';
import {useIsFocused} from '@/hooks/navigation';
import {LoopingVideo} from '@/platform/loopingVideo';

type StartFilmProps = {
  source: number;
  /** Hides the film until its first picture is there. */
  children: ReactNode;
};

/** A film behind the whole screen. It rests while nobody sees it. */
export const StartFilm = ({source, children}: StartFilmProps) => {
  const [isReady, setReady] = useState(false);
  const isSeen = useIsFocused();
  return (
    <>
      <Entrance style={styles.fill}>
        <LoopingVideo
          source={source}
          isPaused={!isSeen}
          style={styles.fill}
          onReadyForDisplay={() => setReady(true)}
        />
      </Entrance>
      <TransitionView style={[styles.fill, disappearing, isReady && styles.gone]}>
        {children}
      </TransitionView>
    </>
  );
};

const disappearing = {
  transitionProperty: 'opacity',
  transitionDuration: '400ms',
  transitionDelay: '400ms',
} as ViewStyle;

const styles = createStyles({
  fill: {position: 'absolute', width: '100%', height: '100%'},
  gone: {opacity: 0},
});
