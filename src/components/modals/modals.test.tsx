/*
 * Opens real request modals in a real stack navigator and checks where each way out leads and what
 * the caller hears. The callbacks write their names into one shared list, so a single comparison
 * covers the route on top, the calls and their order. System settings and haptics are mocked.
 */
import 'react-native-gesture-handler/jestSetup';
import {createNavigationContainerRef, NavigationContainer} from '@react-navigation/native';
import {createStackNavigator} from '@react-navigation/stack';
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import type {ReactNode} from 'react';
import {triggerHapticFeedback} from '@/core/utilities/triggerHapticFeedback';
import {openSystemSettings} from '@/platform/systemSettings';
import {screenProps} from '../../../test/screenProps';
import {CameraRequestModal} from '../requests/CameraRequestModal';
import {MicrophoneRequestModal} from '../requests/MicrophoneRequestModal';

jest.mock('@/platform/systemSettings');
jest.mock('@/core/utilities/triggerHapticFeedback');

const calls: string[] = [];
const note = (name: string) => () => {
  calls.push(name);
};
/**
 * Waits in real time, inside `act`, for what a press has set off; it would hang under fake timers.
 */
const pressed = () => act(() => new Promise(resolve => setTimeout(resolve, 320)));

beforeEach(() => {
  // Emptied in place, because the callbacks in `params` hold on to this same array.
  calls.length = 0;
});

const Stack = createStackNavigator();
const navigation = createNavigationContainerRef<Record<string, undefined>>();
const Empty = () => null;
const routes = ['First', 'Opener', 'Modal'].map(name => ({name}));

/** Above two screens, so that going back twice would show. */
const open = (modal: ReactNode) =>
  render(
    <NavigationContainer ref={navigation} initialState={{index: 2, routes}}>
      <Stack.Navigator screenOptions={{headerShown: false, animation: 'none'}}>
        <Stack.Screen name="First" component={Empty} />
        <Stack.Screen name="Opener" component={Empty} />
        <Stack.Screen name="Modal">{() => modal}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
const onTop = () => navigation.getCurrentRoute()?.name;

const params = {trackShown: note('shown'), trackClickNext: note('next'), onClose: note('closed')};

test('closing without an answer goes back once and tells the caller', async () => {
  open(<MicrophoneRequestModal {...screenProps('MicrophoneRequestModal', params)} />);
  // The backdrop is hidden from accessibility while the cross shows, so a plain query would miss
  // it.
  const ways = screen.getAllByLabelText('Close', {includeHiddenElements: true});
  // Each way is pressed twice in one go. A second going back would end at `First`, and a second
  // report would add another `closed`.
  await act(async () => [...ways, ...ways].forEach(way => fireEvent.press(way)));
  expect([onTop(), ...calls]).toEqual(['Opener', 'shown', 'closed']);
});

test('the way to the settings closes the modal also when they cannot be opened', async () => {
  jest.mocked(openSystemSettings).mockRejectedValue(new Error('none'));
  open(<MicrophoneRequestModal {...screenProps('MicrophoneRequestModal', params)} />);
  fireEvent.press(screen.getByText('Allow in Settings'));
  await pressed();
  // No `closed` here: leaving for the settings counts as an answer.
  expect([onTop(), ...calls]).toEqual(['Opener', 'shown', 'next']);
});

test('a request without parameters shows and closes', () => {
  open(<CameraRequestModal {...screenProps('CameraRequestModal', {})} />);
  // Finds a single button, since the hidden backdrop is left out; two matches would make the query
  // throw.
  fireEvent.press(screen.getByRole('button', {name: 'Close'}));
  expect(onTop()).toBe('Opener');
});

test('the haptic comes when the entrance is over, and not for a modal that has gone', () => {
  jest.useFakeTimers();
  const haptic = jest.mocked(triggerHapticFeedback).mockClear();
  const modal = <CameraRequestModal {...screenProps('CameraRequestModal', {})} />;
  // This modal goes at once, so its timer must be cancelled: otherwise the count below would be
  // two.
  open(modal).unmount();
  open(modal);
  // Still within the entrance; the next step, to 1450 in all, goes past its end.
  act(() => jest.advanceTimersByTime(450));
  expect(haptic).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(1000));
  expect(haptic).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
