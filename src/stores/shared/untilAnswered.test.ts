/*
 * Checks how untilAnswered repeats a load that reports its end through a callback, on fake timers
 * and with member 7 signed in. Each scripted load hands over its next error at once, and the
 * number of calls shows whether it was repeated. The last test also plays the device's network
 * listener.
 */
import NetInfo, {type NetInfoState} from '@react-native-community/netinfo';
import {Subscription} from 'rxjs';
import type {ApiError} from '@/api';
import {NetworkConnection} from '@/services/networkConnection/NetworkConnection';
import {context} from '../context';
import {prepareContext} from '../rootContext';
import {type Load, untilAnswered} from './untilAnswered';

beforeAll(() => {
  prepareContext();
  jest.useFakeTimers();
});
beforeEach(() => context.identity.store.setState({id: '7'}));

const loadThatGives = (...errors: (ApiError | undefined)[]) => {
  // Once the errors are used up, `shift` gives undefined, which counts as success.
  const load: Load = done => done(errors.shift());
  return jest.fn(load);
};
const seconds = (count: number) => jest.advanceTimersByTimeAsync(count * 1000);

test('repeats after growing pauses until it succeeds', async () => {
  const load = loadThatGives({status: 500}, {}, {status: 502}, undefined);
  untilAnswered(load);
  const calls = [];
  // Seconds 1, 5 and 13 lie just before a repeat; 2, 6 and 14 are the repeats themselves, after
  // pauses of 2, 4 and 8.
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
  {
    when: 'a later call takes over',
    error: {status: 500},
    // The same name makes this call replace the waiting one; its own load succeeds at once and
    // leaves no repeat behind.
    change: () => untilAnswered(loadThatGives(), {name: 'notes'}),
  },
])('stops when $when', async ({error, change}) => {
  const load = loadThatGives(error, error);
  untilAnswered(load, {name: 'notes'});
  change();
  await seconds(600);
  expect(load).toHaveBeenCalledTimes(1);
});

test('stops when somebody else has loaded it meanwhile', async () => {
  const load = loadThatGives({status: 500});
  untilAnswered(load, {isNeeded: () => false});
  await seconds(600);
  expect(load).toHaveBeenCalledTimes(1);
});

test('asks at once when the network returns, whatever the device calls its absence', () => {
  // The spy keeps the listener that `start` registers, so that the test can report network states
  // itself.
  const listen = jest.spyOn(NetInfo, 'addEventListener').mockReturnValue(() => {});
  NetworkConnection.shared().start(new Subscription());
  const tell = (type: string, isConnected: boolean) =>
    listen.mock.lastCall?.[0]({type, isConnected, details: null} as NetInfoState);
  tell('unknown', false);
  const load = loadThatGives({});
  untilAnswered(load);
  tell('other', true);
  // No timer has been advanced, so the second call can only come from the network's return.
  expect(load).toHaveBeenCalledTimes(2);
});
