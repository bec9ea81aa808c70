/*
 * Offers a search field and a list of cities, and goes back once a city is chosen. `useCitySearch`
 * supplies the list and writes the choice to the working copy of the filters; nothing is saved
 * here. `useCityGate` stands between the tap and the choice, so without a subscription the tap
 * opens the premium offer and the screen stays. When no city is found, a row above the list opens
 * a sheet with an explanation.
 */
import {useState} from 'react';
import {Image, Keyboard, TouchableOpacity, View} from 'react-native';
import {ItemHeight} from '@/components/answers/CheckboxItem';
import {TouchableWrapper} from '@/components/buttons';
import {EditorOnItsWay, EditorScreen} from '@/components/editor';
import {TextInput} from '@/components/inputs';
import {List} from '@/components/list';
import {closeScreen} from '@/components/modals/closeScreen';
import {LabelText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {useKeyboard} from '@/hooks/keyboard';
import {useAreFiltersLoaded} from '@/hooks/loaded';
import type {ScreenProps} from '@/navigation/types';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {NewCitiesActionSheet} from './NewCitiesActionSheet';
import type {City} from './recentCities';
import {useCityGate} from './useCityGate';
import {useCitySearch} from './useCitySearch';

/**
 * Added to the keyboard's height under the last city, so that it can be scrolled well clear of the
 * keyboard.
 */
const ROOM_BELOW_LIST = 170;

/**
 * Both names form the key, so entries that share the server's name but are formatted differently
 * stay distinct.
 */
const cityKey = ({city, formattedCity}: City) => `${city} ${formattedCity}`;

/** Finds a city to search in. */
const FilterLocationCity = ({navigation}: ScreenProps<'FilterLocationCity'>) => {
  const {cities, search, choose} = useCitySearch();
  const keyboardHeight = useKeyboard();
  const [isSheetOpen, setSheetOpen] = useState(false);
  const pressCity = useCityGate(city => {
    // A second quick tap finds the screen out of focus and does nothing; otherwise it could go
    // back one screen too far.
    if (navigation.isFocused()) {
      // The choice is written before going back, so the location screen finds it on its return.
      choose(city);
      navigation.goBack();
    }
  });
  const explain = () => {
    // The keyboard goes first, so that it does not cover the sheet.
    Keyboard.dismiss();
    setSheetOpen(true);
  };

  const placeholder = strings['filters-location-input-placeholder'];
  // Taps on a city count while the keyboard is open, so the first one chooses instead of just
  // closing it. The list does not hold its scroll position when the results change.
  return (
    <EditorScreen onBack={() => closeScreen(navigation)}>
      <View style={styles.field}>
        <TextInput
          autoFocus
          autoCorrect={false}
          placeholder={placeholder}
          accessibilityLabel={placeholder}
          style={styles.input}
          onChangeText={search}
        />
        <View style={styles.magnifier}>
          <Image source={images.magnifyIcon()} style={styles.icon} />
        </View>
      </View>
      {cities.length === 0 && (
        <TouchableOpacity accessibilityRole="button" style={styles.notFound} onPress={explain}>
          <LabelText type="info" text={strings['filter-location-city-not-found']} />
          <Image source={images.infoIcon2()} style={styles.icon} />
        </TouchableOpacity>
      )}
      <List
        data={cities}
        keyExtractor={cityKey}
        keyboardShouldPersistTaps="handled"
        maintainVisibleContentPosition={{disabled: true}}
        contentContainerStyle={{paddingBottom: keyboardHeight + ROOM_BELOW_LIST}}
        renderItem={({item}) => (
          <TouchableWrapper
            accessibilityRole="button"
            style={styles.city}
            onPress={() => pressCity(item)}
          >
            <LabelText text={item.formattedCity} numberOfLines={2} />
          </TouchableWrapper>
        )}
      />
      <NewCitiesActionSheet isOpen={isSheetOpen} close={() => setSheetOpen(false)} />
    </EditorScreen>
  );
};

/**
 * Has to stand above `styles`, which spreads it while the module loads.
 */
const row = {minHeight: ItemHeight, marginHorizontal: scaleSize(24)};

export const FilterLocationCityScreen = (props: ScreenProps<'FilterLocationCity'>) =>
  useAreFiltersLoaded() ? <FilterLocationCity {...props} /> : <EditorOnItsWay />;

/**
 * The magnifier covers 14 to 38 of the input's left padding of 48, so the text starts beside it.
 * It takes no touches, and a tap on it reaches the input.
 */
const styles = createStyles({
  field: {marginHorizontal: scaleSize(24), marginBottom: scaleSize(8), justifyContent: 'center'},
  input: {paddingLeft: scaleSize(48)},
  magnifier: {position: 'absolute', left: scaleSize(14), pointerEvents: 'none'},
  icon: {width: scaleSize(24), height: scaleSize(24)},
  notFound: {...row, flexDirection: 'row', alignItems: 'center', columnGap: scaleSize(8)},
  city: {
    ...row,
    paddingVertical: scaleSize(12),
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderBottomColor: '$frenchLilacLight',
  },
});
