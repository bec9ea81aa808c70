/*
 * Holds the place and the distance while they are edited, and moves them between the screen, the
 * working copy and the saved filters. Local picks stay in state; the city screen answers through
 * the working copy, and its answer is taken over during render. Saving updates the working copy
 * and sends the change, while leaving without saving restores the saved place. Refs carry what
 * outlives a render: the wish for nearby, the way to the city screen and the visit already
 * reported.
 */
import {useEffect, useRef, useState} from 'react';
import {skip} from 'rxjs';
import {Redevu, RedevuEvents} from '@/analytics';
import {Filter, FilterLocation} from '@/api/enumerations';
import {useEditor} from '@/components/editor';
import {withLayoutAnimation} from '@/core/utilities/withLayoutAnimation';
import {useNavigation} from '@/hooks/navigation';
import {useOnFocus} from '@/hooks/useOnFocus';
import {useSelector} from '@/hooks/useSelector';
import {AppRoutes} from '@/navigation/routes';
import {LocationPermissionsService} from '@/services/locationPermissions/LocationPermissionsService';
import {context} from '@/stores/context';
import type {SearchFilters} from '@/stores/filters/filtersState';
import {filterEditorEvents} from '../filterEvents';
import {filtersOnTheWay, saveFilterChange} from '../saveFilterChange';
import {type City, filterLastLocations, isCity, withRecentCity} from './recentCities';

type Choice = Pick<SearchFilters, 'virtualLocation' | 'locationFormatted'>;

/**
 * The formatted name goes along only with a city. A "Vigo" left beside `FilterLocation.Current` is
 * dropped.
 */
const choiceOf = ({virtualLocation, locationFormatted}: SearchFilters): Choice => ({
  virtualLocation,
  ...(isCity(virtualLocation) && {locationFormatted}),
});

/** Takes back what the city screen has written. */
const restoreLocation = () => {
  const {virtualLocation, locationFormatted, lastLocations} = context.filters.selectors.filters;
  context.filters.actions.setTempFilters({virtualLocation, locationFormatted, lastLocations});
};

const saveLocation = (choice: Choice, maxDistance: number | undefined) => {
  const {virtualLocation: city, locationFormatted: formattedCity} = choice;
  const {actions, selectors} = context.filters;
  // Built on the saved filters, because the working copy may already remember a city that was only
  // tried.
  const {lastLocations} = filtersOnTheWay.over(selectors.filters);
  const change = {
    ...choice,
    ...(city &&
      formattedCity && {lastLocations: withRecentCity(lastLocations, {city, formattedCity})}),
    ...(maxDistance !== undefined && {maxDistance}),
  };
  // "Apply" and this screen may come before the answer, and must not send the old values after these.
  actions.setTempFilters({...change, maxDistance});
  // What was refused would look saved in the working copy, and could not be saved again.
  saveFilterChange(change, () => {
    // The place and the distance go back separately, as `restoreLocation` leaves the distance
    // alone.
    restoreLocation();
    actions.setTempFilters({maxDistance: selectors.filters.maxDistance});
  });
};

/** The place and the distance on the location screen. The city screen answers by the working copy. */
export const useLocationChoice = () => {
  const navigation = useNavigation();
  const {goBack, saveAndClose, isSaved} = useEditor(filterEditorEvents[Filter.Location]);
  const temp = useSelector(context.filters.selectors, 'tempFilters');
  const [choice, setChoice] = useState(choiceOf(temp));
  const [released, setDistance] = useState<number>();
  const [seen, setSeen] = useState({first: temp.virtualLocation, last: temp.virtualLocation});
  // Compared with the last value seen, not with the choice, so a local pick survives other
  // renders. If the copy goes from Vigo to Lugo, the choice becomes Lugo while `first` stays Vigo,
  // and that counts as a change. Setting state during render spares a frame with the old city.
  if (temp.virtualLocation !== seen.last) {
    setSeen({first: seen.first ?? temp.virtualLocation, last: temp.virtualLocation});
    setChoice(choiceOf(temp));
  }
  const selected = choice.virtualLocation;
  const distance = released ?? temp.maxDistance;
  const select = (next: Choice) => withLayoutAnimation(setChoice)(next);

  useEffect(() => context.feed.actions.fetchLocations('free'), []);

  // Once the member has wished for People Nearby, the choice follows the permission.
  const isNearbyWanted = useRef(false);
  useEffect(() => {
    // If the permission is already known, the first value is skipped, so only a later change can
    // move the choice.
    const {locationEnabled$, locationEnabled} = LocationPermissionsService.shared();
    const changes = locationEnabled$
      .pipe(skip(locationEnabled === undefined ? 0 : 1))
      .subscribe(isGranted => {
        if (isNearbyWanted.current) {
          setChoice({virtualLocation: FilterLocation[isGranted ? 'Current' : 'Virtual']});
        }
      });
    return () => changes.unsubscribe();
  }, []);

  const isChoosingCity = useRef(false);
  const [visit, setVisit] = useState<object>();
  // Each focus starts a new visit, marked by a fresh object. Leaving restores the saved place,
  // except after saving or on the way to the city screen, which still needs the working copy.
  useOnFocus(() => {
    isChoosingCity.current = false;
    setVisit({});
    return () => {
      if (!isSaved() && !isChoosingCity.current) {
        restoreLocation();
      }
    };
  });

  const reportedVisit = useRef<object>(undefined);
  // Waits until a place is known, then reports once per visit; another pick during the same visit
  // is not reported.
  useEffect(() => {
    if (selected && visit !== reportedVisit.current) {
      reportedVisit.current = visit;
      Redevu.trackEventLazy(RedevuEvents.FilterLocationShowPage, {realm: selected});
    }
  }, [selected, visit]);

  return {
    selected,
    chosenCity: isCity(selected) ? choice.locationFormatted || selected : undefined,
    recentCity: filterLastLocations(temp.lastLocations)[0],
    distance,
    setDistance,
    hasChanges: selected !== seen.first || distance !== temp.maxDistance,
    goBack,
    // Without the permission nothing is selected yet. The wish is noted before the request opens,
    // and the subscription above selects the place when the answer arrives.
    chooseNearby: () => {
      if (LocationPermissionsService.shared().locationEnabled) {
        select({virtualLocation: FilterLocation.Current});
      } else {
        isNearbyWanted.current = true;
        navigation.navigate(AppRoutes.LocationRequestModal);
      }
    },
    chooseCity: ({city, formattedCity}: City) =>
      select({virtualLocation: city, locationFormatted: formattedCity}),
    openCities: () => {
      // Set before navigating, because losing focus would otherwise put the saved place over the
      // choice just written.
      isChoosingCity.current = true;
      // So that every city but the selected one comes back as a change.
      context.filters.actions.setTempFilters(choice);
      navigation.navigate(AppRoutes.FilterLocationCity);
    },
    save: () =>
      saveAndClose(() => {
        // Compared with the saved distance, so closing with the same place and distance sends
        // nothing.
        if (selected !== seen.first || distance !== context.filters.selectors.filters.maxDistance) {
          saveLocation(choice, distance);
        }
      }),
  };
};
