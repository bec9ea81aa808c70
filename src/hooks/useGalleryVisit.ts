/*
 * Holds the page of a gallery and ties three effects to it and to the focus: one records the
 * visit, one reports the page shown and one reports the closing. Both reports go through
 * `useEffectEvent`, so they read the newest props and page without those restarting the effects.
 */
import {useEffect, useRef, useState} from 'react';
import {Redevu, RedevuEvents} from '@/analytics';
import {actionButtonSparkTrigger, sparkOnSlide} from '@/core/state';
import {DisplayPlace} from '@/core/theme';
import {context} from '@/stores/context';
import {useIsMyPartner} from './member';
import {useIsFocused} from './navigation';
import {useAreVisitsRecorded} from './useAreVisitsRecorded';
import {useEffectEvent} from './useEffectEvent';

type Gallery = {
  userId: string;
  place?: DisplayPlace;
  /** Read once. */
  openingPage: number;
  isSpicy: (page: number) => boolean;
};

/** The page of a member's gallery, with the visit, the events and the spark that go with it. */
export const useGalleryVisit = ({userId, place, openingPage, isSpicy}: Gallery) => {
  const [page, setPage] = useState(openingPage);
  const isFocused = useIsFocused();
  const isPartner = useIsMyPartner(userId);
  const isRecorded = useAreVisitsRecorded() && !isPartner;

  useEffect(() => {
    if (isRecorded) {
      context.users.actions.examine(userId);
    }
  }, [isRecorded, userId]);

  const about = (row: number) => ({Holder_id: userId, row, spicy: isSpicy(row)});
  // Regaining the focus runs the effect again on the same page, and this keeps that page from
  // being reported twice. It starts undefined so that page 0 counts as new.
  const reportedPage = useRef<number>(undefined);
  const reportShown = useEffectEvent((row: number) => {
    if (reportedPage.current !== row) {
      reportedPage.current = row;
      const source = place === DisplayPlace.Feed ? 'serp' : place;
      Redevu.trackEvent(RedevuEvents.PhotoShowPage, {...about(row), source_from: source});
      sparkOnSlide(userId, isSpicy(row));
    }
  });
  useEffect(() => (isFocused ? reportShown(page) : undefined), [isFocused, page]);

  const reportClosed = useEffectEvent(() => {
    actionButtonSparkTrigger.setUserId(null);
    Redevu.trackEvent(RedevuEvents.PhotoClose, about(page));
  });
  // Only the cleanup reports, so a closing is told on losing the focus as well as on unmounting,
  // with the page shown last.
  useEffect(() => (isFocused ? () => reportClosed() : undefined), [isFocused]);

  return {page, setPage, isFocused, isPartner};
};
