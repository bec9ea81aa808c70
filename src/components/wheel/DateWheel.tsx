import type {StyleProp, ViewStyle} from 'react-native';
import {createStyles, scaleSize} from '@/core/theme';
import {isMonthFirst} from '@/core/utilities/deviceRegion';
import {type DatePart, dateRows, turnDate} from './dateRows';
import {Wheel} from './Wheel';
import {Wheels} from './Wheels';

type DateWheelProps = {
  /** Calendar dates, "1990-05-17". */
  date: string;
  earliest: string;
  latest: string;
  onChange: (date: string) => void;
  style?: StyleProp<ViewStyle>;
};

const PARTS: DatePart[] = isMonthFirst ? ['month', 'day', 'year'] : ['day', 'month', 'year'];
const LABELS = {day: 'Day', month: 'Month', year: 'Year'};

/** Chooses a date, without a time. */
export const DateWheel = ({date, earliest, latest, onChange, style}: DateWheelProps) => {
  const rows = dateRows(date, earliest, latest);
  return (
    <Wheels style={style}>
      {PARTS.map(part => (
        <Wheel
          key={part}
          label={LABELS[part]}
          {...rows[part]}
          onChange={index => onChange(turnDate(date, part, index, [earliest, latest]))}
          style={styles[part]}
          rowStyle={styles.row}
        />
      ))}
    </Wheels>
  );
};

const styles = createStyles({
  day: {width: scaleSize(64)},
  month: {width: scaleSize(140)},
  year: {width: scaleSize(88)},
  row: {textAlign: 'center'},
});
