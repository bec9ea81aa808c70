/*
 * Runs Redevu against a recorded API and real queueing in a mocked storage. Each run loads the
 * modules afresh, while the storage lives on between runs of one test, which is how a restart of
 * the application is played. Tests sign a member in or name the device through the returned
 * handles, let the promises run with `settle`, and then compare what was sent with what is still
 * stored.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import {RedevuEvents} from './RedevuEvents';

type Sent = {to: string; body: Record<string, unknown>};

/** A new run of the application on the same device. */
const startRun = () => {
  const sent: Sent[] = [];
  let run!: {
    Redevu: typeof import('./Redevu').Redevu;
    signIn: (id: string) => void;
    findUuid: (uuid: string) => void;
  };
  // A fresh module registry gives Redevu a new queue and an `isQueueSent` that is false again. The
  // API and the device id have to be required in here too, or the handles would change other
  // instances than those Redevu reads.
  jest.isolateModules(() => {
    // Hands the one storage to the new registry; without it a second run could not find what the
    // first one stored.
    jest.doMock('@react-native-async-storage/async-storage', () => AsyncStorage);
    const {api} = require('@/api');
    const {deviceUuid$} = require('@/core/deviceUuid');
    const post = (to: string) => async (body: Sent['body']) => sent.push({to, body});
    // An event of a member is recorded under its own name, one without a member under the device,
    // as in 'device/nouser'.
    api.redevu = (name: string) => ({add: post(name), nouser: {post: post(`${name}/nouser`)}});
    run = {
      Redevu: require('./Redevu').Redevu,
      signIn: id => api.setCredentials(id, 'token'),
      findUuid: uuid => deviceUuid$.next(uuid),
    };
  });
  return {...run, sent};
};

const settle = async () => {
  // The timers are fake, so the waiting is done in turns of the microtask queue, with enough of
  // them for the chained storage promises.
  for (let turn = 0; turn < 30; turn++) {
    await Promise.resolve();
  }
};

/**
 * Null when nothing is stored under the key.
 */
const stored = async () => JSON.parse((await AsyncStorage.getItem('redevu')) ?? 'null');

beforeEach(async () => {
  jest.useFakeTimers({now: 1000});
  await AsyncStorage.clear();
});
afterEach(() => jest.useRealTimers());

test('events before sign-in follow the first one after it, oldest first', async () => {
  const {Redevu, sent, signIn, findUuid} = startRun();
  // Its time, 1000, is taken now, though it enters the queue only when the device id is found.
  Redevu.trackEvent(RedevuEvents.SerpShowPage, {place: 'a'});
  findUuid('device');
  for (const [index, event] of [
    RedevuEvents.AccountClickHide,
    RedevuEvents.BeginCheckout,
  ].entries()) {
    jest.setSystemTime(2000 + index);
    // The member and the time are spread over the parameters and replace them; `event` is no field
    // of the body here, so that parameter survives.
    Redevu.trackEvent(event, {timestamp: 'own', currentUserId: 'own', event: 'kept'});
  }
  await settle();
  expect(sent).toEqual([]);

  signIn('7');
  jest.setSystemTime(9000);
  // The first event with a member goes out ahead of the queue, at 9000, while the queued ones keep
  // 1000, 2000 and 2001.
  Redevu.trackEvent(RedevuEvents.UserReport);
  await settle();
  expect(sent).toEqual([
    {to: 'user-report', body: {currentUserId: '7', timestamp: 9000, uuid: 'device'}},
    {
      to: RedevuEvents.SerpShowPage,
      body: {place: 'a', currentUserId: '7', timestamp: 1000, uuid: 'device'},
    },
    {
      to: RedevuEvents.AccountClickHide,
      body: {event: 'kept', currentUserId: '7', timestamp: 2000, uuid: 'device'},
    },
    {
      to: 'begin_checkout',
      body: {event: 'kept', currentUserId: '7', timestamp: 2001, uuid: 'device'},
    },
  ]);
  expect(await stored()).toBeNull();
});

test('the queue goes out once in a run; what comes later waits for the next', async () => {
  const first = startRun();
  first.findUuid('device');
  first.signIn('7');
  first.Redevu.trackEvent(RedevuEvents.SerpShowPage);
  // Without a member the next event goes to the queue, although this run has already begun to send
  // it.
  first.signIn('');
  // Asked for while the queue is being emptied.
  first.Redevu.trackEvent(RedevuEvents.AccountClickHide);
  await settle();
  first.signIn('8');
  // `isQueueSent` is true by now, so this sends itself and leaves the waiting event in storage.
  first.Redevu.trackEvent(RedevuEvents.SerpShowPage);
  await settle();
  expect(first.sent.map(({to}) => to)).toEqual([
    RedevuEvents.SerpShowPage,
    RedevuEvents.SerpShowPage,
  ]);
  expect(await stored()).toHaveLength(1);

  const second = startRun();
  second.signIn('8');
  second.Redevu.trackEvent(RedevuEvents.SerpShowPage);
  await settle();
  expect(second.sent.map(({to}) => to)).toEqual([
    RedevuEvents.SerpShowPage,
    RedevuEvents.AccountClickHide,
  ]);
});

test('a stored text that is no list stays as it is and stops nobody', async () => {
  await AsyncStorage.setItem('redevu', '{broken');
  const {Redevu, sent, signIn, findUuid} = startRun();
  findUuid('device');
  Redevu.trackEvent(RedevuEvents.AccountClickHide);
  signIn('7');
  Redevu.trackEvent(RedevuEvents.SerpShowPage);
  await settle();
  expect(sent).toHaveLength(1);
  expect(await AsyncStorage.getItem('redevu')).toBe('{broken');
});

test('a lazy event has the time of its call', async () => {
  const {Redevu, sent, signIn} = startRun();
  signIn('7');
  Redevu.trackEventLazy(RedevuEvents.SerpShowPage, {place: 'a'});
  // The clock moves on while the event waits, yet both times in the body stay at 1000.
  await jest.advanceTimersByTimeAsync(500);
  expect(sent[0]?.body).toEqual({
    place: 'a',
    timestampFromLazyEvent: 1000,
    timestamp: 1000,
    currentUserId: '7',
    uuid: '',
  });
});

test('an event without a member waits for the name of the device', async () => {
  const {Redevu, sent, findUuid} = startRun();
  Redevu.trackEventWithoutAuth(RedevuEvents.ConsentShowPage, {event: 'replaced'});
  jest.setSystemTime(5000);
  expect(sent).toEqual([]);
  // The subject emits synchronously and the recorder pushes before any await, so no `settle` is
  // needed.
  findUuid('device');
  expect(sent).toEqual([
    {
      to: 'device/nouser',
      body: {event: RedevuEvents.ConsentShowPage, uuid: 'device', timestamp: 1000},
    },
  ]);
});
