/*
 * Connects the filters screen to the store. Edits go to `tempFilters`, `hasChanges` compares them
 * with the saved filters, and `apply` sends them off and leaves. Two refs tell the focus cleanup
 * why the screen lost focus, so that it drops the working copy only when the member gives up the
 * edits.
 */
import isEqual from 'fast-deep-equal';
import {useRef} from 'react';
import {Redevu, RedevuEvents} from '@/analytics';
import {closeScreen} from '@/components/modals/closeScreen';
import {useOnFocus} from '@/hooks/useOnFocus';
import {useSelector} from '@/hooks/useSelector';
import {NavigationService} from '@/navigation/NavigationService';
import {AppRoutes, HomeTabsRoutes} from '@/navigation/routes';
import type {Navigate, ScreenProps} from '@/navigation/types';
import {context} from '@/stores/context';
import type {SearchFilters} from '@/stores/filters/filtersState';
import {saveFilterChange} from '../saveFilterChange';

/** The member comes back from these, to the edits that they left. */
const DETOURS: string[] = [
  AppRoutes.BuyPremium,
  AppRoutes.PersonalOffer,
  AppRoutes.UnlockOnlineModal,
];

/** What is edited on this screen itself; the editors save the rest. */
const ownPart = ({age, maxDistance, 'recently-online': isOnline = false}: SearchFilters) => ({
  ...(age && {age}),
  'recently-online': isOnline,
  ...(maxDistance !== undefined && {maxDistance}),
});

const track = (event: RedevuEvents) =>
  Redevu.trackEventLazy(event, {realm: context.filters.selectors.locationFilter});

/** The saved filters and the working copy, which is dropped when the screen is left for good. */
export const useFilters = ({navigation, route}: ScreenProps<'Filters'>) => {
  const {selectors, actions} = context.filters;
  const filters = useSelector(selectors, 'filters');
  const tempFilters = useSelector(selectors, 'tempFilters');
  // Refs and not state, since the cleanup and a quick second tap must see the new value before the
  // next drawing.
  const isApplied = useRef(false);
  const isInEditor = useRef(false);

  useOnFocus(() => {
    isInEditor.current = false;
    track(RedevuEvents.SerpFilterShowPage);
    return () => {
      // Opening the height editor sets the ref, and going to the purchase screen is seen from the
      // last route; both keep the edits. Any other way out drops them, unless they were applied.
      const isDetour = isInEditor.current || DETOURS.includes(NavigationService.getLastRoute());
      if (!isDetour && !isApplied.current) {
        actions.resetTempFilters();
        track(RedevuEvents.SerpFilterClickBack);
      }
    };
  });

  const openEditor: Navigate = (name, ...params) => {
    // Must come before `navigate`, because the cleanup reads it when the focus is lost.
    isInEditor.current = true;
    navigation.navigate(name, ...params);
  };

  const apply = () => {
    if (isApplied.current) {
      return;
    }
    // Set before the screen closes, or the cleanup would reset the filters and track a step back.
    // It also stops a second tap from saving twice.
    isApplied.current = true;
    saveFilterChange(ownPart(tempFilters));
    if (route.params.goToFeed) {
      NavigationService.navigate(HomeTabsRoutes.FeedTab);
    } else {
      closeScreen(navigation);
    }
  };

  // `hasChanges` looks at this screen's own keys only. A missing online filter equals `false`, so
  // ticking the box and unticking it again leaves nothing to apply.
  return {
    filters,
    tempFilters,
    filtersConfig: useSelector(selectors, 'filtersConfig'),
    hasChanges: !isEqual(ownPart(tempFilters), ownPart(filters)),
    edit: (change: SearchFilters) => actions.setTempFilters(change),
    openEditor,
    apply,
  };
};
