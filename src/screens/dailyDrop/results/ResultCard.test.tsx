import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {strings} from '@/resources/strings';
import {ResultCard} from './ResultCard';

jest.useFakeTimers();

jest.mock('@/core/theme/layout', () => ({
  ...jest.requireActual('@/core/theme/layout'),
  // Seven columns and five rows.
  scaleSize: (size: number) => size,
}));

const CORNER = {x: 22, y: 300};

const layer = () => screen.getByLabelText(strings['daily-drop-results-scratch-to-see']);

/** A touch in the square of the brush's width that lies in this column and row. */
const touch = (handler: 'onResponderGrant' | 'onResponderMove', column: number, row: number) => {
  const [locationX, locationY] = [column * 50 + 3, row * 50 + 3];
  layer().props[handler]({
    nativeEvent: {locationX, locationY, pageX: CORNER.x + locationX, pageY: CORNER.y + locationY},
  });
};

const letFade = () => act(() => jest.advanceTimersByTimeAsync(400));

const showCard = () => {
  const onCardScratched = jest.fn();
  render(
    <ResultCard
      isKnown
      isWinner
      benefit="50usd"
      isScratched={false}
      onCardScratched={onCardScratched}
    />,
  );
  return onCardScratched;
};

test('the card is revealed once, beyond 60 percent of its own squares', async () => {
  const onCardScratched = showCard();
  act(() => {
    touch('onResponderGrant', 0, 0);
    for (const row of [0, 1, 2, 2, -1, 5]) {
      for (let column = -1; column <= 7; column += 1) {
        touch('onResponderMove', column, row);
      }
    }
  });
  await letFade();
  expect(onCardScratched).not.toHaveBeenCalled();

  act(() => touch('onResponderMove', 0, 3));
  act(() => touch('onResponderMove', 1, 3));
  await letFade();
  expect(onCardScratched).toHaveBeenCalledTimes(1);
});

test('a screen reader does not give the prize away, and scratches with one press', async () => {
  const onCardScratched = showCard();
  expect(screen.queryByText('$50')).toBeNull();
  fireEvent(layer(), 'accessibilityAction', {nativeEvent: {actionName: 'activate'}});
  await letFade();
  expect(onCardScratched).toHaveBeenCalledTimes(1);
});
