import {NavigationContext} from '@react-navigation/native';
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {useState} from 'react';
import {Pressable} from 'react-native';
import {Text} from '@/components/texts';
import type {Navigation} from '@/navigation/types';
import {createPressPause} from './createPressPause';
import {Pausable} from './Pausable';
import {usePauseOnMoves} from './usePauseOnMoves';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const FRAME = 17;

type RowsProps = {names: string; owner?: string; closing?: number; report: (name: string) => void};

const Rows = ({names, owner, closing, report}: RowsProps) => {
  const [pause] = useState(createPressPause);
  const rows = names.split(' ');
  usePauseOnMoves(pause, rows, {owner, closing});
  return rows.map(name => (
    <Pausable key={name} pause={pause}>
      <Pressable onPress={pause.unlessOn(() => report(name))}>
        <Text>{name}</Text>
      </Pressable>
    </Pausable>
  ));
};

const press = () => fireEvent.press(screen.getByText('Ben'));

/** Anna, Ben and Cleo stand below each other until the change. */
const show = async (change: Omit<RowsProps, 'report'>, isFocused = true) => {
  const report = jest.fn();
  const onScreen = (props: Omit<RowsProps, 'report'>) => (
    <NavigationContext value={{isFocused: () => isFocused} as Navigation}>
      <Rows report={report} {...props} />
    </NavigationContext>
  );
  const {rerender} = await render(onScreen({names: 'Anna Ben Cleo'}));
  await rerender(onScreen(change));
  return report;
};

test.each([
  {when: 'one above has left', change: {names: 'Ben Cleo'}, rest: 300},
  {when: 'one has come above', change: {names: 'Dora Anna Ben Cleo', closing: 200}, rest: 300},
  {when: 'one above is still leaving', change: {names: 'Ben Cleo', closing: 200}, rest: 500},
])('when $when, a row takes presses after $rest ms', async ({change, rest}) => {
  const report = await show(change);
  await act(() => jest.advanceTimersByTime(rest - 1));
  await press();
  expect(report).not.toHaveBeenCalled();
  await act(() => jest.advanceTimersByTime(1 + FRAME));
  await press();
  expect(report.mock.calls).toEqual([['Ben']]);
});

test.each([
  {when: 'further ones have come below', change: {names: 'Anna Ben Cleo Dora'}},
  {when: 'it was scrolled there', change: {names: 'Ben Cleo', owner: 'other'}},
  {when: 'another screen covered it', change: {names: 'Ben Cleo'}, isFocused: false},
])('when $when, a row takes presses at once', async ({change, isFocused}) => {
  const report = await show(change, isFocused);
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
