import {useState} from 'react';
import {View} from 'react-native';
import {Filter} from '@/api/enumerations';
import {EditorScreen, SaveButton, useEditor} from '@/components/editor';
import {LabelText} from '@/components/texts';
import {Wheel, Wheels} from '@/components/wheel';
import {createStyles, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {
  DisplayFormat,
  findHeightIndex,
  heightWheels,
  preferredUnit,
  storePreferredUnit,
  unitRows,
} from '@/core/utilities/heights';
import {useLatest} from '@/hooks/useLatest';
import {strings} from '@/resources/strings';
import {context} from '@/stores/context';
import {filterEditorEvents} from '../filterEvents';
import {saveFilterChange} from '../saveFilterChange';
import {ANY_HEIGHT, type HeightRange, withBound} from './heightRange';

/** The range is always in centimetres; the unit only says how it is shown. */
export const FilterHeightScreen = () => {
  const [initial] = useState(() => context.filters.selectors.tempFilters.height ?? ANY_HEIGHT);
  const [range, setRange] = useState({
    min: initial.min || ANY_HEIGHT.min,
    max: initial.max || ANY_HEIGHT.max,
  });
  const [unit, setUnit] = useState(preferredUnit);
  const {goBack, saveAndClose} = useEditor(filterEditorEvents[Filter.Height]);

  // A press counts a moment later; until then the wheels may still come to rest.
  const shown = useLatest({range, unit});
  const save = () => {
    saveFilterChange({height: shown.current.range});
    storePreferredUnit(shown.current.unit);
  };

  const {items, rows} = heightWheels[unit];
  const look = {style: styles.wheel, rowStyle: styles.row, selectedStyle: styles.selected};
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
  return (
    <EditorScreen
      onBack={goBack}
      action={{title: strings.reset, onPress: () => setRange(ANY_HEIGHT)}}
    >
      <View style={styles.body}>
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
      </View>
      <SaveButton
        disabled={range.min === initial.min && range.max === initial.max}
        onPress={() => saveAndClose(save)}
      />
    </EditorScreen>
  );
};

const styles = createStyles({
  body: {
    flex: 1,
    justifyContent: 'center',
    paddingHorizontal: scaleSize(24),
    // The room of the button.
    paddingBottom: scaleSizeByHeight(131),
  },
  band: {borderRadius: scaleSize(100), backgroundColor: '$woodSmoke'},
  wheel: {flex: 1},
  row: {textAlign: 'center', fontSize: scaleSize(16), opacity: 0.4},
  selected: {fontSize: scaleSize(20), color: '$white'},
  dash: {alignSelf: 'center', fontSize: scaleSize(20), color: '$white'},
});
