import {useLayoutEffect, useState} from 'react';
import {Gesture} from 'react-native-gesture-handler';
import {ReduceMotion, type SharedValue, useSharedValue, withTiming} from 'react-native-reanimated';
import {scheduleOnRN, scheduleOnUI} from 'react-native-worklets';
import {deviceWidth} from '@/core/theme';
import {useEffectEvent} from '@/hooks/useEffectEvent';
import {type DragEvent, useSidewaysWay} from '@/hooks/useSidewaysWay';
import {
  isDecided,
  MAX_BLUR_AMOUNT,
  MAX_MOVE_OFFSET,
  MAX_OVERLAY_OPACITY,
  MIN_BLUR_AMOUNT,
} from './swipeRules';

/**
 * Cards are named by their index, which they keep as the pile is used up from its end. So every
 * card already stands in its new pose when the one above it is taken away, whenever that is drawn.
 */
export type PileMotion = {
  /** The card that the other values are about. */
  top: SharedValue<number>;
  /** The card that stands straight in front; between two while the pile steps forward. */
  front: SharedValue<number>;
  position: SharedValue<number>;
  /** From -1, the full NOPE, to 1, the full LIKE. */
  stamp: SharedValue<number>;
  overlayOpacity: SharedValue<number>;
  /** Of the card right under the top one. */
  coverOpacity: SharedValue<number>;
  blurAmount: SharedValue<number>;
  /** The fourth card shrinks away while a drag is short of a decision. */
  fourthScale: SharedValue<number>;
  /** The buttons follow a drag, not a swipe that they have started. */
  isByFinger: SharedValue<boolean>;
};

export type Decision = {userId: string; isLike: boolean; bySwipe: boolean};

const STEP = 100;
export const FADE = 200;
const FLIGHT = 300;
export const DRAG_DISTANCE = 10;

export const glide = (to: number, duration: number, onEnd?: () => void) => {
  'worklet';
  return withTiming(to, {duration, reduceMotion: ReduceMotion.Never}, onEnd);
};

/** The swipes of the top card, by finger or by button. Input is ignored while a card is leaving. */
export const usePileMotion = (usersIds: string[], onDecision: (decision: Decision) => void) => {
  const index = usersIds.length - 1;
  const userId = usersIds[index] ?? '';

  const top = useSharedValue(index);
  const front = useSharedValue(index);
  const position = useSharedValue(0);
  const stamp = useSharedValue(0);
  const overlayOpacity = useSharedValue(0);
  const coverOpacity = useSharedValue(1);
  const blurAmount = useSharedValue(MAX_BLUR_AMOUNT);
  const fourthScale = useSharedValue(1);
  const isByFinger = useSharedValue(false);
  const phase = useSharedValue<'resting' | 'undecided' | 'decided' | 'leaving'>('resting');

  // After each flight the top card is at rest: the next one, or the same if it was not taken.
  const [flights, setFlights] = useState(0);
  const rest = useEffectEvent(() =>
    scheduleOnUI(() => {
      'worklet';
      top.set(index);
      front.set(index);
      position.set(0);
      stamp.set(0);
      overlayOpacity.set(0);
      coverOpacity.set(1);
      blurAmount.set(MAX_BLUR_AMOUNT);
      fourthScale.set(1);
      phase.set('resting');
    }),
  );
  // oxlint-disable-next-line react/exhaustive-deps -- both say when, not what.
  useLayoutEffect(() => rest(), [index, flights]);

  const land = (decision: Decision) => {
    onDecision(decision);
    setFlights(count => count + 1);
  };

  const stepBackCards = (isForward: boolean, duration: number) => {
    'worklet';
    front.set(glide(isForward ? index - 1 : index, duration));
    fourthScale.set(glide(isForward ? 1 : 0, duration));
  };

  const flyOut = (isLike: boolean, bySwipe: boolean) => {
    'worklet';
    phase.set('leaving');
    isByFinger.set(bySwipe);
    stepBackCards(true, bySwipe ? STEP : FLIGHT);
    coverOpacity.set(glide(0, bySwipe ? FADE : FLIGHT));
    position.set(
      glide(isLike ? deviceWidth : -deviceWidth, FLIGHT, () => {
        'worklet';
        scheduleOnRN(land, {userId, isLike, bySwipe});
      }),
    );
  };

  const isDragged = () => {
    'worklet';
    return phase.get() === 'undecided' || phase.get() === 'decided';
  };

  const way = useSidewaysWay(DRAG_DISTANCE);
  const follow = (event: DragEvent) => {
    'worklet';
    if (!isDragged()) {
      return;
    }
    const offset = way.wayOf(event);
    const part = Math.min(Math.abs(offset) / MAX_MOVE_OFFSET, 1);
    position.set(offset);
    stamp.set(Math.sign(offset) * part);
    blurAmount.set(Math.max(MIN_BLUR_AMOUNT, (1 - part) * MAX_BLUR_AMOUNT));
    overlayOpacity.set(Math.min(Math.abs(offset) / deviceWidth, MAX_OVERLAY_OPACITY));
    const next = isDecided(offset, event.velocityX) ? 'decided' : 'undecided';
    if (next !== phase.get()) {
      phase.set(next);
      stepBackCards(next === 'decided', STEP);
    }
  };

  const pan = Gesture.Pan()
    .minDistance(DRAG_DISTANCE)
    .onBegin(event => way.begin(event))
    .onStart(event => {
      if (phase.get() === 'resting' && top.get() === index) {
        way.start(event);
        phase.set('undecided');
        isByFinger.set(true);
        stepBackCards(false, STEP);
        follow(event);
      }
    })
    .onUpdate(event => follow(event))
    .onEnd(({velocityX}, isReleased) => {
      if (!isDragged()) {
        return;
      }
      stamp.set(glide(0, FADE));
      overlayOpacity.set(glide(0, FADE));
      if (isReleased && isDecided(position.get(), velocityX)) {
        // The side on which the card lies counts, not the direction of the flick.
        flyOut(position.get() >= 0, true);
      } else {
        phase.set('resting');
        stepBackCards(false, STEP);
        position.set(glide(0, FLIGHT));
        blurAmount.set(glide(MAX_BLUR_AMOUNT, FADE));
      }
    });

  /** The gallery keeps this for later: it stays about its member, also when the card has gone. */
  const swipeByButton = (isLike: boolean) =>
    scheduleOnUI(() => {
      'worklet';
      if (top.get() !== index) {
        scheduleOnRN(onDecision, {userId, isLike, bySwipe: false});
      } else if (phase.get() !== 'leaving') {
        stamp.set(glide(isLike ? 1 : -1, FLIGHT));
        overlayOpacity.set(glide(MAX_OVERLAY_OPACITY, FLIGHT));
        blurAmount.set(glide(MIN_BLUR_AMOUNT, FLIGHT));
        flyOut(isLike, false);
      }
    });

  const motion: PileMotion = {
    top,
    front,
    position,
    stamp,
    overlayOpacity,
    coverOpacity,
    blurAmount,
    fourthScale,
    isByFinger,
  };
  return {
    motion,
    userId,
    pan,
    isAtRest: () => phase.get() === 'resting',
    likeWithAnimation: () => swipeByButton(true),
    dislikeWithAnimation: () => swipeByButton(false),
  };
};
