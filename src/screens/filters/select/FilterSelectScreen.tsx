import {CheckboxView} from '@/components/answers';
import {ItemHeight} from '@/components/answers/CheckboxItem';
import {createStyles, scaleSize} from '@/core/theme';
import {useOnFocus} from '@/hooks/useOnFocus';
import {useScrollHandler} from '@/hooks/useScrollHandler';
import type {ScreenProps} from '@/navigation/types';
import {strings} from '@/resources/strings';
import {EditorScreen} from '../EditorScreen';
import {filterToShowPageEvent, trackEditorEvent} from '../filterEvents';
import {SaveButton} from '../SaveButton';
import {useEditor} from '../useEditor';
import {useFilterParams} from './useFilterParams';

/** Edits one filter that is a list of options. */
export const FilterSelectScreen = ({route}: ScreenProps<'FilterSelect'>) => {
  const {type} = route.params;
  const filter = useFilterParams(type);
  const {goBack, saveAndClose} = useEditor(type);
  const scroll = useScrollHandler();
  useOnFocus(() => trackEditorEvent(filterToShowPageEvent, type));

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
        onScroll={scroll.scrollHandler}
        onLayout={scroll.onListLayout}
        onContentSizeChange={scroll.onContentSizeChange}
      />
      <SaveButton
        disabled={!filter.hasValueChanged}
        animatedContainerStyle={scroll.buttonContainerAnimatedStyle}
        onPress={() => saveAndClose(filter.saveFilter)}
      />
    </EditorScreen>
  );
};

const styles = createStyles({
  list: {flex: 1, borderTopColor: '$frenchLilacLight'},
  content: {paddingTop: 0, paddingBottom: ItemHeight + scaleSize(96)},
});
