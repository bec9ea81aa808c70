import {useEffect, useRef, useState} from 'react';
import type {CarouselHandle} from '@/components/carousel';
import {
  feedActiveCardType,
  feedBannerDifferentLocations,
  feedBannerShouldHideTrigger,
} from '@/core/state';
import {useFocusEffect} from '@/hooks/navigation';
import {useStore} from '@/hooks/useStore';
import {context} from '@/stores/context';
import {currentUserIdOf} from '@/stores/feed/feedState';
import {type CardSlide, cardTypeOf} from './cardSlides';

/** Longer than the scroll that brings a card, which has no time for drawing hidden slides. */
const ARRIVAL = 400;

type Position = {userId: string; page: number; settled: number; hasArrived: boolean};

const startOf = (userId: string): Position => ({userId, page: 0, settled: 0, hasArrived: false});

/** Which slide a card shows. Only the current card tells the feed; the others go back to their first. */
export const useCardPosition = (userId: string, slides: CardSlide[]) => {
  const carousel = useRef<CarouselHandle>(null);
  const isCurrent = useStore(context.feed.store, state => currentUserIdOf(state) === userId);
  const [position, setPosition] = useState(startOf(userId));
  if (position.userId !== userId) {
    setPosition(startOf(userId));
  }
  const change = (part: Partial<Position>) => setPosition(now => ({...now, ...part}));

  const lastCurrent = useRef<string>(undefined);
  useEffect(() => {
    if (!isCurrent) {
      // Handed to another member it jumps by itself; gliding would count as a visit to that one.
      if (lastCurrent.current === userId) {
        carousel.current?.scrollTo({index: 0, animated: true});
      }
      return;
    }
    lastCurrent.current = userId;
    const timer = setTimeout(
      () => setPosition(now => (now.userId === userId ? {...now, hasArrived: true} : now)),
      ARRIVAL,
    );
    return () => clearTimeout(timer);
  }, [isCurrent, userId]);

  const type = cardTypeOf(slides[position.page]);
  useFocusEffect(() => {
    if (isCurrent) {
      feedActiveCardType.setType(type);
    }
  });

  return {
    ...position,
    carousel,
    showPage: (page: number) => {
      change({page});
      if (isCurrent && page > 0) {
        feedBannerShouldHideTrigger.setShouldHide(true);
        feedBannerDifferentLocations.setDisplayType(null);
      }
    },
    settleOn: (settled: number) => change({settled}),
  };
};
