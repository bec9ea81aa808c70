import {type ComponentProps, type Ref, useState} from 'react';
import type {FlatList} from 'react-native';
import Animated from 'react-native-reanimated';
import {RelationshipGoalsPreferences, SexualOrientationPreferences} from '@/api/enumerations';
import type {ServerAnswer} from '@/api/records';
import {initialPersistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {createStyles, scaleSize} from '@/core/theme';
import {UserGender, useIsWhiteListing} from '@/hooks/member';
import {useNavigation} from '@/hooks/navigation';
import {RegistrationQuizRoutes} from '@/navigation/routes';
import {strings} from '@/resources/strings';
import {context} from '@/stores/context';
import {ADD_CUSTOM_ID, CheckboxItem, type CheckboxItemProps, ItemHeight} from './CheckboxItem';

type Row = Omit<CheckboxItemProps, 'onPress'>;

type CheckboxViewProps = Omit<
  ComponentProps<typeof Animated.FlatList<Row>>,
  'data' | 'renderItem' | 'ref'
> & {
  ref?: Ref<FlatList<Row>>;
  options: ServerAnswer[];
  /** Gets the id of every option that is tapped, or that the member has added. */
  onToggle: (id: string) => void;
  selected?: string[];
  multiSelection?: boolean;
  isFilter?: boolean;
  isLastWithoutBorder?: boolean;
  /** A last row leads to the screen where the member writes an option of their own. */
  canAddCustom?: boolean;
  /** Called when an option of the member's own has gone that was not selected. */
  forceUpdate?: () => void;
};

/** As the questionnaire knows it, else the profile. A list that is shown keeps its wording. */
const readGender = () =>
  initialPersistence.read(PersistenceScopes.RegistrationQuiz, PersistenceKeys.UserGender) ||
  context.user.profile.selectors.gender;

const labelOf = ({id, text, meta}: ServerAnswer, isMan: boolean, isWhiteListing: boolean) => {
  if (id === SexualOrientationPreferences.GayLesbian) {
    return (isMan ? meta?.options?.man : meta?.options?.woman) || text;
  }
  return isWhiteListing && id === RelationshipGoalsPreferences.ShortTerm
    ? strings['relationship-goals-question-shot-term-title-white-listing']
    : text;
};

const keyOf = ({id}: Row) => id;
const layoutOf = (_rows: unknown, index: number) => ({
  length: ItemHeight,
  offset: ItemHeight * index,
  index,
});

/** A list of options to choose one or several from. The owner holds the choice. */
export const CheckboxView = ({
  options,
  onToggle,
  selected = [],
  multiSelection,
  isFilter,
  isLastWithoutBorder,
  canAddCustom,
  forceUpdate,
  style,
  contentContainerStyle,
  ...list
}: CheckboxViewProps) => {
  const navigation = useNavigation();
  const isWhiteListing = useIsWhiteListing();
  const [gender] = useState(readGender);
  const isMan = gender === UserGender.Male;

  const rows = options.map(
    (option, place): Row => ({
      id: option.id,
      text: labelOf(option, isMan, isWhiteListing),
      subtitle: option.meta?.subtitle,
      description: option.meta?.description,
      isActive: selected.includes(option.id),
      canRemove: option.id.endsWith('-custom'),
      isWithoutBorder: isLastWithoutBorder && place === options.length - 1,
    }),
  );
  if (canAddCustom) {
    rows.push({id: ADD_CUSTOM_ID, text: strings['add-custom-desire-title']});
  }
  const press = (id: string) =>
    id === ADD_CUSTOM_ID
      ? navigation.navigate(RegistrationQuizRoutes.AddCustomDesire, {toggleDesire: onToggle})
      : onToggle(id);

  return (
    <Animated.FlatList
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      {...list}
      data={rows}
      keyExtractor={keyOf}
      getItemLayout={layoutOf}
      renderItem={({item}) => (
        <CheckboxItem
          {...item}
          multiSelection={multiSelection}
          isFilter={isFilter}
          forceUpdate={forceUpdate}
          onPress={() => press(item.id)}
        />
      )}
      ListHeaderComponentStyle={styles.header}
      style={[styles.list, style]}
      contentContainerStyle={[styles.content, contentContainerStyle]}
    />
  );
};

const styles = createStyles({
  list: {width: '100%'},
  content: {
    flexGrow: 1,
    paddingTop: scaleSize(16),
    paddingHorizontal: scaleSize(24),
    // The last row scrolls clear of a button that lies over the list.
    paddingBottom: scaleSize(155),
  },
  header: {paddingBottom: scaleSize(24)},
});
