/*
 * Runs loadUntilDone on fake timers, so that long pauses pass at once, with member 7 signed in
 * before each test. Scripted loads give one error after another, and the number of calls shows
 * whether a repeat has come.
 */
import type {ApiError} from '@/api';
import {context} from '../context';
import {prepareContext} from '../rootContext';
import {loadUntilDone} from './loadUntilDone';

beforeAll(() => {
  prepareContext();
  jest.useFakeTimers();
});
beforeEach(() => context.identity.store.setState({id: '7'}));

const loadThatGives = (...errors: (ApiError | undefined)[]) => {
  const load = jest.fn(async () => errors.shift());
  return load;
};
const seconds = (count: number) => jest.advanceTimersByTimeAsync(count * 1000);

test('repeats after growing pauses until it succeeds', async () => {
  const load = loadThatGives({status: 500}, {}, {status: 502}, undefined);
  loadUntilDone(load, () => true);
  const calls = [];
  // The pauses are 2, 4 and 8 seconds, so calls fall at seconds 0, 2, 6 and 14; the steps end one
  // second before each repeat and then on it.
  for (const pause of [1, 1, 3, 1, 7, 1, 600]) {
    await seconds(pause);
    calls.push(load.mock.calls.length);
  }
  expect(calls).toEqual([1, 2, 2, 3, 3, 4, 4]);
});

test.each([
  {when: 'the server refuses', error: {status: 403}, change: () => {}},
  {
    when: 'another member signs in',
    error: {status: 500},
    change: () => context.identity.store.setState({id: '8'}),
  },
])('stops when $when', async ({error, change}) => {
  const load = loadThatGives(error, error);
  loadUntilDone(load, () => true);
  change();
  await seconds(600);
  expect(load).toHaveBeenCalledTimes(1);
});

test('stops when somebody else has loaded it meanwhile', async () => {
  const load = loadThatGives({status: 500});
  // `isNeeded` is asked only after the pause, so the first call happens in any case.
  loadUntilDone(load, () => false);
  await seconds(600);
  expect(load).toHaveBeenCalledTimes(1);
});
