import {useEffect, useRef, useState} from 'react';
import {debounceTime, distinctUntilChanged, EMPTY, map, startWith, switchMap, take} from 'rxjs';
import type {CarouselHandle} from '@/components/carousel';
import {
  feedActiveCardType,
  feedBannerDifferentLocations,
  feedBannerShouldHideTrigger,
} from '@/core/state';
import {safeSubscribe} from '@/core/streams';
import {useFocusEffect} from '@/hooks/navigation';
import {useStore} from '@/hooks/useStore';
import {context} from '@/stores/context';
import {feedScrolls$} from '../feedScrolls';
import {type CardSlide, cardTypeOf} from './cardSlides';

/** A scroll has no time for drawing hidden slides, and who only flicks past never sees them. */
const REST = 400;

const atRest$ = feedScrolls$.pipe(startWith(undefined), debounceTime(REST), take(1));

const isCurrent = (userId: string) => context.feed.selectors.currentUserId === userId;

const followIsCurrent = (userId: string) =>
  context.feed.selectors.currentUserId$.pipe(
    // When rows come or go the index names another member until the list has been drawn.
    debounceTime(0),
    map(id => id === userId),
    distinctUntilChanged(),
  );

const START = {page: 0, settled: 0, hasArrived: false};

/**
 * Which slide a card shows. Only the current card tells the feed; the others go back to their first.
 * Becoming the current one draws nothing, as that happens in the middle of a scroll.
 */
export const useCardPosition = (userId: string, slides: CardSlide[]) => {
  const carousel = useRef<CarouselHandle>(null);
  // A new search starts the card anew, also when it finds the same member first.
  const resetKey = useStore(context.feed.store, state => `${state.reloadCount} ${userId}`);
  const [position, setPosition] = useState({...START, resetKey});
  if (position.resetKey !== resetKey) {
    setPosition({...START, resetKey});
  }
  const change = (part: Partial<typeof START>) => setPosition(now => ({...now, ...part}));

  useEffect(() => {
    const arrivals$ = followIsCurrent(userId).pipe(
      switchMap(isInView => {
        if (!isInView) {
          carousel.current?.scrollTo({index: 0, animated: true});
        }
        return isInView ? atRest$ : EMPTY;
      }),
    );
    const watching = safeSubscribe(arrivals$, () =>
      setPosition(now => (now.resetKey === resetKey ? {...now, hasArrived: true} : now)),
    );
    return () => watching.unsubscribe();
  }, [userId, resetKey]);

  const type = cardTypeOf(slides[position.page]);
  useFocusEffect(() => {
    if (isCurrent(userId)) {
      feedActiveCardType.setType(type);
    }
  });

  return {
    ...position,
    carousel,
    showPage: (page: number) => {
      change({page});
      if (page > 0 && isCurrent(userId)) {
        feedBannerShouldHideTrigger.setShouldHide(true);
        feedBannerDifferentLocations.setDisplayType(null);
      }
    },
    settleOn: (settled: number) => change({settled}),
  };
};
