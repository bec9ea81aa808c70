/*
 * Plays a Lottie document in a `div` with lottie-web, which is fetched on demand. The effect
 * builds one player item for a given document, loop, autoplay, frames and fit, and destroys it
 * when one of them changes or the component goes. Calls on the handle reach that item through the
 * `animation` ref, or wait in `early` while there is none. The callbacks are not among the
 * effect's dependencies, so a new one does not rebuild the animation.
 */
import type {AnimationItem} from 'lottie-web/build/player/lottie_light';
import {useEffect, useImperativeHandle, useRef} from 'react';
import {View} from 'react-native';
import {useEffectEvent} from '@/hooks/useEffectEvent';
import type {VectorAnimationHandle, VectorAnimationProps} from './types';
import {useDocument} from './useDocument';

export type {VectorAnimationHandle, VectorAnimationProps} from './types';

/** Without the player the place stays empty; a screen does not fail for a decoration. */
const loadPlayer = async () => {
  try {
    return (await import('lottie-web/build/player/lottie_light')).default;
  } catch {
    return undefined;
  }
};

/**
 * Values of SVG's `preserveAspectRatio`: `meet` shows the whole drawing inside the box, `slice`
 * fills the box and cuts off what juts out.
 */
const FIT = {contain: 'xMidYMid meet', cover: 'xMidYMid slice'};

/** The player is loaded with the first animation; calls that come earlier are made then. */
export const VectorAnimation = ({
  source,
  autoPlay = true,
  loop = true,
  frames,
  style,
  resizeMode = 'contain',
  onStart,
  onFinish,
  ref,
}: VectorAnimationProps) => {
  const document = useDocument(source);
  const container = useRef<HTMLDivElement>(null);
  const animation = useRef<AnimationItem>(undefined);
  const early = useRef<keyof VectorAnimationHandle>(undefined);
  const tellStarted = useEffectEvent(() => onStart?.());
  const tellFinished = useEffectEvent(() => onFinish?.());

  const control = (call: keyof VectorAnimationHandle) => {
    const item = animation.current;
    if (!item) {
      early.current = call;
    } else if (call === 'play') {
      // The second argument makes 0 a frame number and not a time.
      item.goToAndPlay(0, true);
    } else if (call === 'pause') {
      item.pause();
    } else {
      item.goToAndStop(0, true);
    }
  };

  useImperativeHandle(
    ref,
    () => ({
      play: () => control('play'),
      pause: () => control('pause'),
      reset: () => control('reset'),
    }),
    [],
  );

  useEffect(() => {
    if (!document) {
      return;
    }
    // The player may arrive after the cleanup; without this flag it would start an animation that
    // nothing destroys.
    let isShown = true;
    loadPlayer().then(player => {
      if (!player || !isShown || !container.current) {
        return;
      }
      animation.current = player.loadAnimation({
        container: container.current,
        renderer: 'svg',
        // The player writes into the document that it is given.
        animationData: structuredClone(document),
        autoplay: autoPlay,
        loop,
        initialSegment: frames && [...frames],
        rendererSettings: {preserveAspectRatio: FIT[resizeMode]},
      });
      animation.current.addEventListener('DOMLoaded', () => tellStarted());
      animation.current.addEventListener('complete', () => tellFinished());
      if (early.current) {
        control(early.current);
      }
    });
    return () => {
      isShown = false;
      animation.current?.destroy();
      animation.current = undefined;
    };
  }, [document, loop, autoPlay, frames, resizeMode]);

  return (
    <View style={style}>
      <div ref={container} style={{position: 'absolute', inset: 0}} />
    </View>
  );
};
