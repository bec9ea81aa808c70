import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {Text} from '@/components/texts';
import {DeveloperMode} from '@/services/developerMode/DeveloperMode';
import {StartStage} from './StartStage';

const mockLogo: {onFinish?: () => void} = {};
jest.mock('@/platform/vectorAnimation', () => ({
  VectorAnimation: (props: typeof mockLogo) => {
    mockLogo.onFinish = props.onFinish;
    return null;
  },
}));

beforeEach(() => {
  jest.useFakeTimers();
  render(
    <StartStage gap={28} subtitle="No pressure">
      <Text>Join</Text>
    </StartStage>,
  );
});
afterEach(() => jest.useRealTimers());

test('the ways to join follow the logo', () => {
  expect(screen.queryByText('Join')).toBeNull();
  expect(screen.queryByText('No pressure')).toBeNull();
  act(() => mockLogo.onFinish?.());
  screen.getByText('Join');
  screen.getByText('No pressure');
});

test('a logo that never ends keeps nobody out', () => {
  act(() => jest.advanceTimersByTime(3000));
  expect(screen.queryByText('Join')).toBeNull();
  act(() => jest.advanceTimersByTime(1000));
  screen.getByText('Join');
});

test.each([
  {when: 'a finger that wanders a little', travel: 150, time: 2500, isSwitched: true},
  {when: 'a finger that goes away', travel: 250, time: 2500, isSwitched: false},
  {when: 'a short press', travel: 0, time: 2400, isSwitched: false},
])('$when switches the developer mode: $isSwitched', ({travel, time, isSwitched}) => {
  const switchMode = jest.spyOn(DeveloperMode.shared(), 'switch').mockReturnValue();
  switchMode.mockClear();
  const name = screen.getByText('ORVEL');
  const at = (pageX: number) => ({nativeEvent: {pageX, pageY: 0}});
  fireEvent(name, 'responderGrant', at(100));
  fireEvent(name, 'responderMove', at(100 + travel));
  act(() => jest.advanceTimersByTime(time));
  fireEvent(name, 'responderRelease', at(100));
  act(() => jest.advanceTimersByTime(2500));
  expect(switchMode).toHaveBeenCalledTimes(isSwitched ? 1 : 0);
});
