/*
 * Shows the options of one filter as checkboxes, with a save button and one action for all of
 * them. `useFilterParams` holds the choice and writes it to the store, while `useEditor` handles
 * leaving and gets the events that belong to this filter's type.
 */
import {CheckboxView} from '@/components/answers';
import {ItemHeight} from '@/components/answers/CheckboxItem';
import {EditorOnItsWay, EditorScreen, SaveButton, useEditor} from '@/components/editor';
import {createStyles, scaleSize} from '@/core/theme';
import {useAreFiltersLoaded} from '@/hooks/loaded';
import {useScrollHandler} from '@/hooks/useScrollHandler';
import type {ScreenProps} from '@/navigation/types';
import {strings} from '@/resources/strings';
import {filterEditorEvents} from '../filterEvents';
import {useFilterParams} from './useFilterParams';

/** Edits one filter that is a list of options. */
const FilterSelect = ({route}: ScreenProps<'FilterSelect'>) => {
  const {type} = route.params;
  const filter = useFilterParams(type);
  const {goBack, saveAndClose} = useEditor(filterEditorEvents[type]);
  const scroll = useScrollHandler();

  // Selects all only from an empty choice. With one of five options selected it offers to
  // deselect, so going from some to all by this action takes two taps.
  const action =
    filter.selected.length === 0
      ? {title: strings['select-all'], onPress: filter.handleToggleAll}
      : {title: strings['deselect-all'], onPress: filter.handleDeselectAll};
  return (
    <EditorScreen onBack={goBack} action={action}>
      <CheckboxView
        isFilter
        gender={undefined}
        options={filter.options}
        selected={filter.selected}
        multiSelection={filter.isMultiple}
        onToggle={filter.handleToggle}
        style={[styles.list, scroll.listAnimatedStyle]}
        contentContainerStyle={styles.content}
        {...scroll.listProps}
      />
      <SaveButton
        disabled={!filter.hasValueChanged}
        animatedContainerStyle={scroll.buttonContainerAnimatedStyle}
        onPress={() => saveAndClose(filter.saveFilter)}
      />
    </EditorScreen>
  );
};

/**
 * The editor copies the saved choice into its state once, when it mounts. Mounted before the
 * filters are loaded, it would begin empty and stay so.
 */
export const FilterSelectScreen = (props: ScreenProps<'FilterSelect'>) =>
  useAreFiltersLoaded() ? <FilterSelect {...props} /> : <EditorOnItsWay />;

const styles = createStyles({
  list: {flex: 1, borderTopColor: '$frenchLilacLight'},
  content: {paddingTop: 0, paddingBottom: ItemHeight + scaleSize(96)},
});
