import AsyncStorage from '@react-native-async-storage/async-storage';
import {BehaviorSubject, Subscription} from 'rxjs';
import {timeInterval} from '@/core/timeInterval';
import {ApplicationFocus, type FocusState} from '@/hooks/ApplicationFocus';
import {ApplicationSession} from './ApplicationSession';

const HALF_HOUR = 30 * timeInterval.minute;

const launch = async () => {
  const focusState = new BehaviorSubject<FocusState>('focused');
  Object.assign(ApplicationFocus.shared(), {focusState});
  const session = new ApplicationSession();
  const counts: number[] = [];
  session.numberOfVisits.subscribe(count => counts.push(count));
  session.start(new Subscription());
  const stay = async (state: FocusState, time = 0) => {
    focusState.next(state);
    await jest.advanceTimersByTimeAsync(time);
  };
  await jest.advanceTimersByTimeAsync(0);
  return {counts, stay};
};

beforeEach(async () => {
  jest.useFakeTimers();
  await AsyncStorage.clear();
});

test('the first launch is a visit, and so is a return after half an hour', async () => {
  const {counts, stay} = await launch();
  expect(counts).toEqual([0, 1]);
  await stay('unfocused', HALF_HOUR);
  await stay('gone', HALF_HOUR - 1);
  await stay('focused');
  expect(counts).toEqual([0, 1]);
  await stay('gone', HALF_HOUR);
  await stay('focused');
  expect(counts).toEqual([0, 1, 2]);

  await stay('gone', 1000);
  expect((await launch()).counts).toEqual([2]);
  jest.advanceTimersByTime(HALF_HOUR);
  expect((await launch()).counts).toEqual([2, 3]);
});

test('counting goes on after the store has failed', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const {counts, stay} = await launch();
  jest.mocked(AsyncStorage.setItem).mockRejectedValueOnce(new Error('Full'));
  await stay('gone', HALF_HOUR);
  jest.mocked(AsyncStorage.getItem).mockRejectedValueOnce(new Error('Busy'));
  await stay('focused');
  expect(counts).toEqual([0, 1, 2]);
});
