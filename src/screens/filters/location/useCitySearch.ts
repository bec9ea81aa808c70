/*
 * Supplies the city screen with its list, its search and the writing of a choice. Typed texts pass
 * through a subject, and after a pause the last one is searched for among the first cities and
 * those fetched from the feed.
 */
import {useEffect, useState} from 'react';
import {debounceTime, Subject} from 'rxjs';
import {withLayoutAnimation} from '@/core/utilities/withLayoutAnimation';
import {useOnFocus} from '@/hooks/useOnFocus';
import {context} from '@/stores/context';
import {type City, filterLastLocations, searchCities, withRecentCity} from './recentCities';

/**
 * In milliseconds; each new text starts the wait again.
 */
const TYPING_PAUSE = 300;

const initialCities = (recent: City[]) =>
  recent.length > 0 ? recent : context.feed.selectors.defaultLocations;

/** The cities on the city screen. They change only by a search, never under the member's finger. */
export const useCitySearch = () => {
  const {selectors, actions} = context.filters;
  // Read once, so a choice that reorders the remembered cities does not move the rows on screen.
  const [recent] = useState(() => filterLastLocations(selectors.tempFilters.lastLocations));
  const [cities, setCities] = useState<City[]>(() => initialCities(recent));
  const [texts] = useState(() => new Subject<string>());

  useOnFocus(() => context.feed.actions.fetchLocations('sub'));
  useEffect(() => {
    // The fetched cities are read when the search runs, so those that came after the mount are
    // found too.
    const searches = texts.pipe(debounceTime(TYPING_PAUSE)).subscribe(text => {
      const found = searchCities(text, initialCities(recent), context.feed.selectors.locations);
      withLayoutAnimation(setCities)(found);
    });
    return () => searches.unsubscribe();
  }, [texts, recent]);

  return {
    cities,
    search: (text: string) => texts.next(text),
    /** The location screen finds it in the working copy, and saves it. */
    choose: (chosen: City) => {
      // Choosing the city already in the working copy changes nothing there.
      if (chosen.city !== selectors.tempFilters.virtualLocation) {
        actions.setTempFilters({
          virtualLocation: chosen.city,
          locationFormatted: chosen.formattedCity,
          lastLocations: withRecentCity(recent, chosen),
        });
      }
    },
  };
};
