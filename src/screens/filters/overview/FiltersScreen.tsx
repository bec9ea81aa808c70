/*
 * Puts the filters into one scrolling list with an apply button below. Two copies feed the rows:
 * the sliders and the online box show the working copy and edit it, while the location, option and
 * height rows show what is saved. `useFilters` supplies both copies and decides when the working
 * one is dropped.
 */
import {View} from 'react-native';
import Animated from 'react-native-reanimated';
import {Filter, FilterLocation} from '@/api/enumerations';
import {SaveButton, ValuesOnItsWay} from '@/components/editor';
import {closeScreen} from '@/components/modals/closeScreen';
import {createStyles, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {useAreFiltersLoaded} from '@/hooks/loaded';
import {useIsWhiteListing} from '@/hooks/member';
import {useIsSubscriber} from '@/hooks/tags';
import {useScrollHandler} from '@/hooks/useScrollHandler';
import {AppRoutes} from '@/navigation/routes';
import type {ScreenProps} from '@/navigation/types';
import {strings} from '@/resources/strings';
import {type OptionFilter, shownOptions} from '../select/shownOptions';
import {FilterAge} from '../slider/FilterAge';
import {FilterDistance} from '../slider/FilterDistance';
import {FilterHeightListItem} from './FilterHeightListItem';
import {FilterListItem} from './FilterListItem';
import {FilterOnline} from './FilterOnline';
import {FilterRow} from './FilterRow';
import {offerRecentlyOnline} from './offerRecentlyOnline';
import {chosenTexts, locationText} from './rowTexts';
import {useFilters} from './useFilters';

/**
 * How far the list must be pulled down beyond its top to close the screen: an offset of -31 closes
 * it, -30 does not.
 */
const PULL_TO_CLOSE = 30;

/** Distance, age and "Recently Online" are saved by "Apply"; the other rows open editors. */
const Filters = (props: ScreenProps<'Filters'>) => {
  // Whether the distance slider appears depends on the location in `filters`, so it follows the
  // location editor's saved choice and not an edit made here.
  const {filters, tempFilters, filtersConfig, hasChanges, edit, openEditor, apply} =
    useFilters(props);
  const isWhiteListing = useIsWhiteListing();
  // A missing answer counts as no subscription, so a tap then leads to the offer.
  const isSubscriber = useIsSubscriber() ?? false;
  const scroll = useScrollHandler(({contentOffset}) => {
    if (contentOffset.y < -PULL_TO_CLOSE) {
      closeScreen(props.navigation);
    }
  });

  // A filter that was never set counts as off, so the first toggle gives `true`.
  const isOnline = tempFilters[Filter.RecentlyOnline] ?? false;
  // Reads the saved `filters`, because the select editor saves its choice itself. The options pass
  // through `shownOptions` first, so "All" is judged by the number that this member can see.
  const optionRow = (type: OptionFilter) => (
    <FilterListItem
      title={filtersConfig[type]?.title ?? ''}
      chosen={chosenTexts(shownOptions(filtersConfig, type, isWhiteListing), filters[type])}
      onPress={() => openEditor(AppRoutes.FilterSelect, {type})}
    />
  );
  return (
    <View style={styles.screen}>
      <Animated.ScrollView
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        style={[styles.list, scroll.listAnimatedStyle]}
        contentContainerStyle={styles.content}
        {...scroll.listProps}
      >
        <FilterRow
          title={strings.location}
          value={locationText(filters)}
          onPress={() => openEditor(AppRoutes.FilterLocation)}
        />
        {filters.virtualLocation === FilterLocation.Current && (
          <FilterDistance
            distance={tempFilters.maxDistance}
            onSliderTouchEnd={maxDistance => edit({maxDistance})}
          />
        )}
        <FilterAge age={tempFilters.age} onChange={age => edit({age})} />
        <FilterOnline
          isTicked={isOnline}
          isSubscriber={isSubscriber}
          onToggle={() => edit({[Filter.RecentlyOnline]: !isOnline})}
          onOffer={offerRecentlyOnline}
        />
        {optionRow(Filter.LookingFor)}
        {!isWhiteListing && optionRow(Filter.RelationshipPreference)}
        <FilterHeightListItem
          height={filters.height}
          onPress={() => openEditor(AppRoutes.FilterHeight)}
        />
      </Animated.ScrollView>
      <SaveButton
        title={strings['filters-screen-apply']}
        disabled={!hasChanges}
        animatedContainerStyle={scroll.buttonContainerAnimatedStyle}
        onPress={apply}
      />
    </View>
  );
};

/**
 * The list is a component of its own so that its hooks, among them the one that tracks the page,
 * start only once the filters are loaded.
 */
export const FiltersScreen = (props: ScreenProps<'Filters'>) =>
  useAreFiltersLoaded() ? <Filters {...props} /> : <ValuesOnItsWay />;

const styles = createStyles({
  screen: {flex: 1, backgroundColor: '$white'},
  list: {flex: 1, borderTopColor: '$frenchLilacLight'},
  content: {paddingHorizontal: scaleSize(24), paddingBottom: scaleSizeByHeight(81) + scaleSize(50)},
});
