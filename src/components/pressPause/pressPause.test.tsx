import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {useState} from 'react';
import {Pressable} from 'react-native';
import {Text} from '@/components/texts';
import {createPressPause} from './createPressPause';
import {Pausable} from './Pausable';
import {usePauseOnMoves} from './usePauseOnMoves';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const FRAME = 17;

type RowsProps = {names: string; owner?: string; motion?: number; report: (name: string) => void};

const Rows = ({names, owner, motion, report}: RowsProps) => {
  const [pause] = useState(createPressPause);
  const rows = names.split(' ');
  usePauseOnMoves(pause, rows, {owner, motion});
  return rows.map(name => (
    <Pausable key={name} pause={pause}>
      <Pressable onPress={pause.unlessOn(() => report(name))}>
        <Text>{name}</Text>
      </Pressable>
    </Pausable>
  ));
};

test.each([
  {when: 'a row above has left', change: {names: 'Ben Cleo'}, rest: 300},
  {when: 'one has come above', change: {names: 'Dora Anna Ben Cleo'}, rest: 300},
  {when: 'it still glides', change: {names: 'Ben Cleo', motion: 200}, rest: 500},
  {when: 'further rows have come below', change: {names: 'Anna Ben Cleo Dora'}, rest: 0},
  {when: 'it was scrolled there', change: {names: 'Ben Cleo', owner: 'other'}, rest: 0},
])('when $when, a row takes presses after $rest ms', async ({change, rest}) => {
  const report = jest.fn();
  const press = () => fireEvent.press(screen.getByText('Ben'));
  const {rerender} = await render(<Rows names="Anna Ben Cleo" report={report} />);
  await rerender(<Rows report={report} {...change} />);
  if (rest > 0) {
    await act(() => jest.advanceTimersByTime(rest - 1));
    await press();
    expect(report).not.toHaveBeenCalled();
    await act(() => jest.advanceTimersByTime(1 + FRAME));
  }
  await press();
  expect(report.mock.calls).toEqual([['Ben']]);
});

test('a press that began before the change does nothing either', () => {
  const pause = createPressPause();
  const report = jest.fn();
  const press = pause.unlessOn(report);
  pause.begin();
  press();
  expect(report).not.toHaveBeenCalled();
});
