import {render, screen} from '@testing-library/react-native';
import {timeInterval} from '@/core/timeInterval';
import {DailyDropTimer} from './DailyDropTimer';

const {day, hour, second} = timeInterval;

test.each([
  {left: 72 * hour, boxes: ['03', 'DAYS']},
  {left: 72 * hour - second, boxes: ['71', '59', '59']},
  {left: 40 * day + 5 * hour, boxes: ['40', 'DAYS']},
  {left: -hour, boxes: ['00', '00', '00']},
  {left: Number.NaN, boxes: ['--', '--', '--']},
])('the boxes read $boxes', ({left, boxes}) => {
  jest.useFakeTimers();
  render(<DailyDropTimer endTime={new Date(Date.now() + left)} />);
  expect(screen.getAllByText(/./).map(box => box.children.join(''))).toEqual(boxes);
});
