import {Redevu, type RedevuEvents} from '@/analytics';

type Change = {changed: readonly {item: string; index: number | null; isViewable: boolean}[]};

/**
 * For a list's `onViewableItemsChanged`. Of each change it reports the first row that came into view,
 * and each member once for as long as the application runs.
 */
export const createCardShowTracker = (event: RedevuEvents) => {
  const reported = new Set<string>();
  return ({changed}: Change) => {
    const row = changed.find(({isViewable}) => isViewable);
    if (row && !reported.has(row.item)) {
      reported.add(row.item);
      Redevu.trackEventLazy(event, {Holder_id: row.item, step: row.index});
    }
  };
};
