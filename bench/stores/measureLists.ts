/*
 * Times single realtime events in the chats and the likes, at the two lengths that BENCH_SIZES
 * gives. For each length the list is emptied, filled with the same kind of event, and then given
 * EVENTS more while its badge has a subscriber. An event that does not bring its member to the
 * head of the list fails the test.
 */
import {writeSync} from 'node:fs';
import type {AxiosRequestConfig} from 'axios';
import {api, UserEventType} from '@/api';
import {realtimeEvents} from '@/api/realtime/realtimeEvents';
import {WsEventType} from '@/api/realtime/wsEventType';
import {context} from '@/stores/context';
import {prepareContext} from '@/stores/rootContext';
import {median} from '../measure';

/** Microseconds from a realtime event to what the list and its badge read, without the network. */
export type ListFigures = Record<'chats' | 'likes', {long: number; short: number}>;

const FIGURES = 3;
const ROUNDS = 3;
const EVENTS = 100;
const ME = '12';

const sizes: {long: number; short: number} = JSON.parse(process.env.BENCH_SIZES ?? '{}');

/**
 * "/users/100005" gives that member with the photos 100005-1 to 100005-3; an address of another
 * form gives an empty list.
 */
const mockAnswer = (url = '') => {
  const id = /\/users\/(\d+)$/.exec(url)?.[1];
  const media = [1, 2, 3].map(photo => ({baseName: `${id}-${photo}`, mediaType: 'image/jpeg'}));
  return id ? {id, media} : [];
};

// Requests are answered at once: the wait for a server would hide what the stores cost.
jest.mock('axios', () => {
  const axios = jest.requireActual('axios');
  axios.defaults.adapter = async (config: AxiosRequestConfig) => ({
    data: mockAnswer(config.url),
    status: 200,
    headers: {},
    config,
  });
  return axios;
});

/**
 * For chats, the factor shares no divisor with 100 or 10,000, so no member writes twice in one
 * pass: among 100, the first three are 0, 19 and 38. Likes add members, so 100 grow to 200 while
 * they are timed.
 */
const lists = {
  chats: {
    type: UserEventType.Contact,
    reset: () => context.contacts.actions.reset(),
    badge: () => context.contacts.selectors.unreadMessages$,
    first: () => context.contacts.store.getState().contactsIds[0],
    /** One of those who are listed writes again, from anywhere in the list. */
    next: (size: number, index: number) => (index * 7919) % size,
  },
  likes: {
    type: UserEventType.Like,
    reset: () => context.likes.actions.reset(),
    badge: () => context.likes.selectors.unreadCount$,
    first: () => context.likes.selectors.likesIds[0],
    /** Somebody new. */
    next: (size: number, index: number) => size + index,
  },
};
type List = (typeof lists)[keyof typeof lists];

/**
 * Raised by one for each event, so that the newest has the latest timestamp even within the same
 * millisecond.
 */
let time = Date.now();

const receive = async ({type, first}: List, member: number) => {
  time += 1;
  const userId = String(100_000 + member);
  const timestamp = new Date(time).toISOString();
  const frame = JSON.stringify({type, timestamp, stack: 1, 'user-id': userId, payload: {}});
  const start = process.hrtime.bigint();
  realtimeEvents.emit(WsEventType.UserEventsAdded, JSON.parse(frame));
  // Promise callbacks that are already waiting run before setImmediate, so store updates that hang
  // on them are in the time.
  await new Promise(setImmediate);
  const spent = Number(process.hrtime.bigint() - start) / 1000;
  if (first() !== userId) {
    throw new Error('The event has not reached the list');
  }
  return spent;
};

const timesAmong = async (list: List, size: number) => {
  list.reset();
  // The list is filled before the badge has a reader, and these times are dropped.
  for (let member = 0; member < size; member += 1) {
    await receive(list, member);
  }
  const reader = list.badge().subscribe();
  const times: number[] = [];
  for (let index = 0; index < EVENTS; index += 1) {
    times.push(await receive(list, list.next(size, index)));
  }
  reader.unsubscribe();
  return times;
};

/** In turns, so that both lengths meet the same load of the machine. */
const measure = async (list: List) => {
  const times = {long: [] as number[], short: [] as number[]};
  for (let round = 0; round < ROUNDS; round += 1) {
    times.long.push(...(await timesAmong(list, sizes.long)));
    times.short.push(...(await timesAmong(list, sizes.short)));
  }
  // Three rounds of 100 events put 300 times into each median.
  return {long: median(times.long), short: median(times.short)};
};

test('one event in long and short lists', async () => {
  prepareContext();
  const device = {productName: '', appVersion: '', currentDevice: '', httpEngine: ''};
  api.init({...device, host: 'http://127.0.0.1:9'});
  context.identity.actions.actualize({id: ME, token: 'bench'});
  const figures: ListFigures = {
    chats: await measure(lists.chats),
    likes: await measure(lists.likes),
  };
  writeSync(FIGURES, JSON.stringify(figures));
}, 300_000);
