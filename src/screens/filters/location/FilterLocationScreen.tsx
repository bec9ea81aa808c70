/*
 * Lets the member search nearby or in a city and save that choice. `useLocationChoice` holds the
 * state and the actions, and the components here only show the one and call the other. Nearby is
 * the list's single option; the distance, the city row and the premium banner form its footer and
 * scroll with it.
 */
import {FilterLocation} from '@/api/enumerations';
import {CheckboxView} from '@/components/answers';
import {EditorOnItsWay, EditorScreen, SaveButton} from '@/components/editor';
import {createStyles, scaleSizeByHeight} from '@/core/theme';
import {useShouldShowPremiumDescription} from '@/hooks/access';
import {useAreFiltersLoaded} from '@/hooks/loaded';
import {strings} from '@/resources/strings';
import {PremiumDescriptionBanner} from '@/screens/premium/banner/PremiumDescriptionBanner';
import {FilterDistance} from '../slider/FilterDistance';
import {CitiesItem} from './CitiesItem';
import {useCityGate} from './useCityGate';
import {useLocationChoice} from './useLocationChoice';

/**
 * A selected city matches no id here, so the list shows nothing checked and `CitiesItem` marks the
 * city instead.
 */
const OPTIONS = [{id: FilterLocation.Current, text: strings['filters-location-screen-current']}];

/** Where the feed looks for members: around the device, or in a city. */
const LocationEditor = () => {
  const location = useLocationChoice();
  // Only the tap on the recent city needs this gate. Opening the list of cities is free to all, as
  // the city screen has a gate of its own.
  const chooseCity = useCityGate(location.chooseCity);
  const isNewSubscriber = useShouldShowPremiumDescription();
  const {selected} = location;
  return (
    <EditorScreen onBack={location.goBack}>
      <CheckboxView
        isFilter
        gender={undefined}
        options={OPTIONS}
        selected={selected ? [selected] : []}
        onToggle={location.chooseNearby}
        style={styles.list}
        contentContainerStyle={styles.content}
        ListFooterComponent={
          <>
            {selected === FilterLocation.Current && (
              <FilterDistance
                distance={location.distance}
                onSliderTouchEnd={location.setDistance}
              />
            )}
            <CitiesItem
              chosen={location.chosenCity}
              recent={location.recentCity}
              onChoose={chooseCity}
              onOpenCities={location.openCities}
            />
            {isNewSubscriber && <PremiumDescriptionBanner benefit="Cities" />}
          </>
        }
      />
      <SaveButton disabled={!location.hasChanges} onPress={location.save} />
    </EditorScreen>
  );
};

/**
 * The hook takes its first choice from the filters as it mounts, so the editor waits until they
 * are loaded.
 */
export const FilterLocationScreen = () =>
  useAreFiltersLoaded() ? <LocationEditor /> : <EditorOnItsWay />;

const styles = createStyles({
  list: {flex: 1},
  content: {paddingTop: 0, paddingBottom: scaleSizeByHeight(160)},
});
