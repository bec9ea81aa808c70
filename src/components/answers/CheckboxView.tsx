import {
  type ComponentProps,
  type ReactElement,
  type Ref,
  useDeferredValue,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import {View} from 'react-native';
import Animated from 'react-native-reanimated';
import {
  LookingForPreferences,
  RelationshipGoalsPreferences,
  SexualOrientationPreferences,
  UserGender,
} from '@/api/enumerations';
import type {ServerAnswer} from '@/api/records';
import {createStyles, scaleSize} from '@/core/theme';
import {useIsWhiteListing} from '@/hooks/member';
import {useNavigation} from '@/hooks/navigation';
import {RegistrationQuizRoutes} from '@/navigation/routes';
import {strings} from '@/resources/strings';
import {ADD_CUSTOM_ID, CheckboxItem, ItemHeight} from './CheckboxItem';

/** Lets the owner bring an option into view. */
export type CheckboxViewHandle = {
  scrollToIndex: (to: {index: number; animated?: boolean}) => void;
};

type CheckboxViewProps = Omit<ComponentProps<typeof Animated.ScrollView>, 'ref' | 'children'> & {
  ref?: Ref<CheckboxViewHandle>;
  options: ServerAnswer[];
  /** Gets the id of every option that is tapped, or that the member has added. */
  onToggle: (id: string) => void;
  selected?: string[];
  /** The member's; some options are worded by it. A list that is shown keeps its wording. */
  gender: string | undefined;
  multiSelection?: boolean;
  isFilter?: boolean;
  isLastWithoutBorder?: boolean;
  /** A last row leads to the screen where the member writes an option of their own. */
  canAddCustom?: boolean;
  /** Takes such an option away, and calls `done` when it has gone. */
  onRemoveCustom?: (id: string, done: () => void) => void;
  /** Called when an option of the member's own has gone that was not selected. */
  forceUpdate?: () => void;
  ListHeaderComponent?: ReactElement;
  ListFooterComponent?: ReactElement;
};

/** As many as a phone shows above the button; the others follow when these have been drawn. */
const FIRST_ROWS = 9;

const labelOf = ({id, text, meta}: ServerAnswer, isMan: boolean, isWhiteListing: boolean) => {
  if (id === SexualOrientationPreferences.GayLesbian) {
    return (isMan ? meta?.options?.man : meta?.options?.woman) || text;
  }
  return isWhiteListing && id === RelationshipGoalsPreferences.ShortTerm
    ? strings['relationship-goals-question-shot-term-title-white-listing']
    : text;
};

/** The last ones that the filters offer to look for. */
const isLastLookingFor = (id: string, isWhiteListing: boolean) =>
  id === LookingForPreferences.ManMan || (isWhiteListing && id === LookingForPreferences.NonBinary);

/** A list of options to choose one or several from. The owner holds the choice. */
export const CheckboxView = ({
  ref,
  options,
  onToggle,
  selected = [],
  gender: givenGender,
  multiSelection,
  isFilter,
  isLastWithoutBorder,
  canAddCustom,
  onRemoveCustom,
  forceUpdate,
  ListHeaderComponent,
  ListFooterComponent,
  style,
  contentContainerStyle,
  ...list
}: CheckboxViewProps) => {
  const navigation = useNavigation();
  const isWhiteListing = useIsWhiteListing();
  const [gender] = useState(givenGender);
  const scrollView = useRef<Animated.ScrollView>(null);
  const firstRow = useRef(0);
  const shownCount = useDeferredValue(options.length, FIRST_ROWS);

  useImperativeHandle(ref, () => ({
    scrollToIndex: ({index, animated}) =>
      scrollView.current?.scrollTo({y: firstRow.current + index * ItemHeight, animated}),
  }));

  return (
    <Animated.ScrollView
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      {...list}
      ref={scrollView}
      style={[styles.list, style]}
      contentContainerStyle={[styles.content, contentContainerStyle]}
    >
      {ListHeaderComponent && <View style={styles.header}>{ListHeaderComponent}</View>}
      <View
        onLayout={({nativeEvent}) => {
          firstRow.current = nativeEvent.layout.y;
        }}
      >
        {options.slice(0, shownCount).map((option, place) => (
          <CheckboxItem
            key={option.id}
            id={option.id}
            text={labelOf(option, gender === UserGender.Male, isWhiteListing)}
            subtitle={option.meta?.subtitle}
            description={option.meta?.description}
            isActive={selected.includes(option.id)}
            canRemove={option.id.endsWith('-custom')}
            multiSelection={multiSelection}
            isFilter={isFilter}
            isWithoutBorder={isLastWithoutBorder && place === options.length - 1}
            hasSpaceBelow={isFilter && isLastLookingFor(option.id, isWhiteListing)}
            onRemove={onRemoveCustom}
            forceUpdate={forceUpdate}
            onPress={onToggle}
          />
        ))}
        {canAddCustom && (
          <CheckboxItem
            id={ADD_CUSTOM_ID}
            text={strings['add-custom-desire-title']}
            onPress={() =>
              navigation.navigate(RegistrationQuizRoutes.AddCustomDesire, {toggleDesire: onToggle})
            }
          />
        )}
      </View>
      {ListFooterComponent}
    </Animated.ScrollView>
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
