import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {triggerHapticFeedback} from '@/core/utilities/triggerHapticFeedback';
import {openSystemSettings} from '@/platform/systemSettings';
import {screenProps} from '../../../test/screenProps';
import {CameraRequestModal} from '../requests/CameraRequestModal';
import {MicrophoneRequestModal} from '../requests/MicrophoneRequestModal';

const mockNavigation = {isFocused: jest.fn(), goBack: jest.fn()};
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => mockNavigation,
}));
jest.mock('@/platform/systemSettings');
jest.mock('@/core/utilities/triggerHapticFeedback');

const calls: string[] = [];
const note = (name: string) => () => {
  calls.push(name);
};
const pressed = () => act(() => new Promise(resolve => setTimeout(resolve, 320)));

beforeEach(() => {
  calls.length = 0;
  let isOpen = true;
  mockNavigation.isFocused.mockImplementation(() => isOpen);
  mockNavigation.goBack.mockImplementation(() => {
    isOpen = false;
    calls.push('back');
  });
});

const params = {trackShown: note('shown'), trackClickNext: note('next'), onClose: note('closed')};

test('closing without an answer goes back once and tells the caller', () => {
  render(<MicrophoneRequestModal {...screenProps('MicrophoneRequestModal', params)} />);
  fireEvent.press(screen.getByRole('button', {name: 'Close'}));
  const [backdrop, closeButton] = screen.getAllByLabelText('Close', {includeHiddenElements: true});
  fireEvent.press(closeButton!);
  fireEvent.press(backdrop!);
  expect(calls).toEqual(['shown', 'back', 'closed']);
});

test('the way to the settings closes the modal also when they cannot be opened', async () => {
  jest.mocked(openSystemSettings).mockRejectedValue(new Error('none'));
  render(<MicrophoneRequestModal {...screenProps('MicrophoneRequestModal', params)} />);
  fireEvent.press(screen.getByText('Allow in Settings'));
  await pressed();
  expect(calls).toEqual(['shown', 'next', 'back']);
});

test('a request without parameters shows and closes', () => {
  render(<CameraRequestModal {...screenProps('CameraRequestModal', {})} />);
  fireEvent.press(screen.getByRole('button', {name: 'Close'}));
  expect(calls).toEqual(['back']);
});

test('the haptic comes when the entrance is over, and not for a modal that has gone', () => {
  jest.useFakeTimers();
  const haptic = jest.mocked(triggerHapticFeedback).mockClear();
  const modal = <CameraRequestModal {...screenProps('CameraRequestModal', {})} />;
  render(modal).unmount();
  render(modal);
  act(() => jest.advanceTimersByTime(450));
  expect(haptic).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(1000));
  expect(haptic).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
