import {showSomethingWentWrongAlert} from '@/components/alerts';
import {changesOnTheWay} from '@/hooks/changesOnTheWay';
import {NonBinaryDisclaimerPopupService} from '@/services/nonBinaryDisclaimer/NonBinaryDisclaimerPopupService';
import {context} from '@/stores/context';
import type {SearchFilters} from '@/stores/filters/filtersState';
import {logFiltersChangeToRedevu} from './filterEvents';

export const filtersOnTheWay = changesOnTheWay<SearchFilters>();

/**
 * Give it only the keys that were edited: the screen closes before the answer, so the others may be
 * on their way to the server with newer values. The filters' listener starts the new search.
 */
export const saveFilterChange = (change: SearchFilters, onFailure?: () => void) => {
  const end = filtersOnTheWay.add(change);
  context.filters.actions.saveFilters(change, error => {
    end();
    if (error) {
      onFailure?.();
      showSomethingWentWrongAlert();
    }
  });
  context.feed.actions.setSuggestedUserId();
  NonBinaryDisclaimerPopupService.shared().setShouldDisplay(false);
  logFiltersChangeToRedevu(change);
};
