import {type ReactNode, useEffect, useRef, useState} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';
import {afterInteractions} from '@/core/afterInteractions';
import {triggerHapticFeedback} from '@/core/utilities/triggerHapticFeedback';
import {useEffectEvent} from '@/hooks/useEffectEvent';
import {Carousel, type CarouselHandle} from './Carousel';

type AutoCarouselProps<Item> = {
  data: readonly Item[];
  renderItem: (slide: {item: Item; index: number}) => ReactNode;
  width?: number;
  /** Must be one of the slides. */
  defaultIndex?: number;
  onPageChange?: (index: number) => void;
  style?: StyleProp<ViewStyle>;
};

/** On the first slide, and on one that the member chose. */
const LONG_STAY = 5000;
const SHORT_STAY = 1800;

/** A loop of slides that turns by itself, with a light tap at each; it fills its parent. */
export const AutoCarousel = <Item,>(props: AutoCarouselProps<Item>) => {
  const carousel = useRef<CarouselHandle>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const stay = useRef(LONG_STAY);
  const isHeld = useRef(false);

  const waitAnew = () => {
    clearTimeout(timer.current);
    if (carousel.current && !isHeld.current) {
      timer.current = setTimeout(() => {
        stay.current = SHORT_STAY;
        carousel.current?.next();
      }, stay.current);
    }
  };

  const rest = () => {
    if (carousel.current) {
      triggerHapticFeedback();
    }
    waitAnew();
  };

  const hold = (isTouched: boolean) => {
    isHeld.current = isTouched;
    stay.current = LONG_STAY;
    waitAnew();
  };

  // While its screen opens, only the slide in view is drawn.
  const [hasBegun, setBegun] = useState(false);
  const begin = useEffectEvent(() => {
    setBegun(true);
    rest();
  });
  useEffect(() => {
    afterInteractions(() => begin());
    return () => clearTimeout(timer.current);
  }, []);

  return (
    <Carousel
      {...props}
      ref={carousel}
      loop
      isResting={!hasBegun}
      onSnapToItem={rest}
      onTouchChange={hold}
    />
  );
};
