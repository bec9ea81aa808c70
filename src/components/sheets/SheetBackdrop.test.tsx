import {fireEvent, render, screen} from '@testing-library/react-native';
import {makeMutable} from 'react-native-reanimated';
import {SheetBackdrop} from './SheetBackdrop';

test('the second half of a double tap does not close the sheet that the first has opened', () => {
  const close = jest.fn();
  const rise = makeMutable(-0.3);
  render(<SheetBackdrop animatedIndex={rise} onPress={close} />);
  const tap = () => fireEvent.press(screen.UNSAFE_getByProps({focusable: false}));
  tap();
  expect(close).not.toHaveBeenCalled();

  rise.set(0);
  tap();
  expect(close).toHaveBeenCalledTimes(1);
});
