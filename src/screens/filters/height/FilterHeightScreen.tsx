/*
 * Lets the member set a lower and an upper height on two wheels and the unit on a third. The range
 * lives in local state, starts from the working copy of the filters and leaves only through
 * saving. The editor is mounted once the filters are loaded, because it reads its starting range a
 * single time.
 */
import {useState} from 'react';
import {Filter} from '@/api/enumerations';
import {EditorOnItsWay, WheelEditor} from '@/components/editor';
import {LabelText} from '@/components/texts';
import {Wheel, Wheels} from '@/components/wheel';
import {createStyles, scaleSize} from '@/core/theme';
import {
  DisplayFormat,
  findHeightIndex,
  heightWheels,
  preferredUnit,
  storePreferredUnit,
  unitRows,
} from '@/core/utilities/heights';
import {useAreFiltersLoaded} from '@/hooks/loaded';
import {strings} from '@/resources/strings';
import {context} from '@/stores/context';
import {filterEditorEvents} from '../filterEvents';
import {filtersOnTheWay, saveFilterChange} from '../saveFilterChange';
import {ANY_HEIGHT, type HeightRange, withBound} from './heightRange';

/** The range is always in centimetres; the unit only says how it is shown. */
const FilterHeight = () => {
  // Stays the same for as long as the editor is mounted, since `hasChanged` measures the range
  // against it.
  const [initial] = useState(
    () => filtersOnTheWay.over(context.filters.selectors.tempFilters).height ?? ANY_HEIGHT,
  );
  // `||` instead of `??` also turns a stored 0 into the limit, so each wheel starts at a real
  // height.
  const [range, setRange] = useState({
    min: initial.min || ANY_HEIGHT.min,
    max: initial.max || ANY_HEIGHT.max,
  });
  const [unit, setUnit] = useState(preferredUnit);

  // The unit is a display preference, so it is stored apart from the filter and never becomes part
  // of the change.
  const save = () => {
    saveFilterChange({height: range});
    storePreferredUnit(unit);
  };

  const {items, rows} = heightWheels[unit];
  const look = {style: styles.wheel, rowStyle: styles.row, selectedStyle: styles.selected};
  // The unit in the key makes React mount a new wheel when the unit changes, so no position from
  // the other unit's rows survives. Both wheels read the same range: with 150 to 190, a minimum of
  // 200 moves the maximum to 200 too. An index without an item keeps the old bound.
  const heightWheel = (bound: keyof HeightRange, label: string) => (
    <Wheel
      key={`${bound} in ${unit}`}
      label={label}
      rows={rows}
      index={findHeightIndex(range[bound], unit === DisplayFormat.Cm)}
      onChange={index => setRange(old => withBound(old, bound, items[index]?.value ?? old[bound]))}
      {...look}
    />
  );
  // Reset only puts the range back to its limits; it still has to be saved, and the unit stays.
  return (
    <WheelEditor
      events={filterEditorEvents[Filter.Height]}
      hasChanged={range.min !== initial.min || range.max !== initial.max}
      onSave={save}
      action={{title: strings.reset, onPress: () => setRange(ANY_HEIGHT)}}
    >
      <Wheels bandStyle={styles.band}>
        {heightWheel('min', 'Minimum height')}
        <LabelText text="-" style={styles.dash} />
        {heightWheel('max', 'Maximum height')}
        <Wheel
          label="Unit"
          rows={unitRows}
          index={unitRows.indexOf(unit)}
          onChange={index => setUnit(unitRows[index] ?? unit)}
          {...look}
        />
      </Wheels>
    </WheelEditor>
  );
};

export const FilterHeightScreen = () =>
  useAreFiltersLoaded() ? <FilterHeight /> : <EditorOnItsWay />;

const styles = createStyles({
  band: {borderRadius: scaleSize(100), backgroundColor: '$woodSmoke'},
  wheel: {flex: 1},
  row: {textAlign: 'center', fontSize: scaleSize(16), opacity: 0.4},
  selected: {fontSize: scaleSize(20), color: '$white'},
  dash: {alignSelf: 'center', fontSize: scaleSize(20), color: '$white'},
});
