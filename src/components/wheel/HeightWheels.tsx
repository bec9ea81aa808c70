import type {StyleProp, ViewStyle} from 'react-native';
import {createStyles, scaleSize} from '@/core/theme';
import {DisplayFormat, findHeightIndex, heightWheels, unitRows} from '@/core/utilities/heights';
import {Wheel} from './Wheel';
import {Wheels} from './Wheels';

type HeightWheelsProps = {
  /** Always in centimetres; the unit only says how it is shown. */
  height: number;
  unit: DisplayFormat;
  onHeightChange: (height: number) => void;
  onUnitChange: (unit: DisplayFormat) => void;
  style?: StyleProp<ViewStyle>;
};

export const HeightWheels = ({
  height,
  unit,
  onHeightChange,
  onUnitChange,
  style,
}: HeightWheelsProps) => {
  const {items, rows} = heightWheels[unit];
  return (
    <Wheels style={style}>
      <Wheel
        key={unit}
        label="Height"
        rows={rows}
        index={findHeightIndex(height, unit === DisplayFormat.Cm)}
        onChange={index => onHeightChange(items[index]?.value ?? height)}
        style={styles.wheel}
        rowStyle={styles.height}
      />
      <Wheel
        label="Unit"
        rows={unitRows}
        index={unitRows.indexOf(unit)}
        onChange={index => onUnitChange(unitRows[index] ?? unit)}
        style={styles.wheel}
        rowStyle={styles.unit}
      />
    </Wheels>
  );
};

const styles = createStyles({
  wheel: {flex: 1},
  height: {textAlign: 'right', paddingRight: scaleSize(13)},
  unit: {textAlign: 'left', paddingLeft: scaleSize(13)},
});
