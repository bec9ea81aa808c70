/*
 * Hands a banner one function for its shown event and one for its click, joined by a ref holding
 * the route parameter read when the banner appeared. `trackShown` has to run first: before it the
 * ref is empty, and a click is sent without `source_from`.
 */
import {useRef} from 'react';
import {Redevu, type RedevuEvents} from '@/analytics';
import {type RedevuRouteParam, routeToRedevuParam} from '@/navigation/analyticsNames';
import {NavigationService} from '@/navigation/NavigationService';

/** Both events of a banner name the tab over which it appeared. */
export const useBannerEvents = (shown: RedevuEvents, clicked: RedevuEvents) => {
  const source = useRef<RedevuRouteParam>(undefined);
  const track = (event: RedevuEvents) =>
    Redevu.trackEvent(event, source.current && {source_from: source.current});
  return {
    trackShown: () => {
      source.current = routeToRedevuParam[NavigationService.getLastRoute()];
      track(shown);
    },
    trackClick: () => track(clicked),
    sourceFrom: () => source.current,
  };
};
