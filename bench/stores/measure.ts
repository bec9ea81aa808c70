/*
 * Measures the real stores against the server in BENCH_SERVER: the heap at three points, and the
 * time of a new message in a long and a short chat. The lists are loaded first, then both chats
 * are subscribed to and read to their end, then messages are timed, and the last heap figure is
 * taken after unsubscribing. The result leaves as one JSON text.
 */
import {writeSync} from 'node:fs';
import {api} from '@/api';
import {realtimeEvents} from '@/api/realtime/realtimeEvents';
import {WsEventType} from '@/api/realtime/wsEventType';
import type {Completion} from '@/core/flux';
import {context} from '@/stores/context';
import {prepareContext} from '@/stores/rootContext';
import {median} from '../measure';

export type Figures = {
  /** Microseconds from the event to what a chat's screen reads. */
  newMessage: {long: number; short: number};
  /** Bytes: with all lists loaded, with the long chat read to its end, and after leaving it. */
  memory: {lists: number; open: number; left: number};
};

/** The file descriptor that bench/stores.bench.ts reads. */
const FIGURES = 3;
const ROUNDS = 300;

const {id, token, long, short} = JSON.parse(process.env.BENCH_MEMBER ?? '{}');

/**
 * Resolves at the given number of completions: with 2, the first call only counts down. Calls
 * after the last take the counter below zero and do nothing.
 */
const completed = (run: (completion: Completion) => void, times = 1) =>
  new Promise<void>(done => {
    let left = times;
    run(() => {
      left -= 1;
      if (left === 0) {
        done();
      }
    });
  });

/**
 * The pause lets short pending work end before the collection. Without --expose-gc there is no
 * global.gc, and garbage would count as well.
 */
const usedMemory = async () => {
  await new Promise(resolve => setTimeout(resolve, 50));
  global.gc?.();
  return process.memoryUsage().heapUsed;
};

const loadLists = async () => {
  const {contacts, likes} = context;
  await completed(contacts.actions.fetchContacts, 2);
  while (!likes.store.getState().allLikesLoaded) {
    // What is loaded already is the offset of the next request, so the loop moves on only as ids
    // are added.
    const omit = likes.selectors.likesIds.length;
    await completed(done => likes.actions.fetchLikes({omit}, done));
  }
};

const readToTheEnd = async (userId: string) => {
  const {selectors, actions} = context.messages;
  while (!selectors.getConversation(userId)?.allMessagesLoaded) {
    const omit = selectors.getConversation(userId)?.messagesIds.length ?? 0;
    await completed(done => actions.fetchMessages({userId, omit}, done), 2);
  }
};

let count = 0;

/** Microseconds until the chat's reader has the message. */
const receive = (sender: string) => {
  // Both chats share the counter, so no id or tag comes twice and timestamps keep rising.
  count += 1;
  const message = {
    id: 10_000_000 + count,
    tag: `${sender}_${10_000_000 + count}`,
    sender,
    recipient: id,
    read: false,
    status: 1,
    timestamp: Math.floor(Date.now() / 1000) + count,
    text: 'Hello',
    meta: {},
  };
  // Only what happens before emit returns is in the time. Nanoseconds divided by 1000 give
  // microseconds.
  const start = process.hrtime.bigint();
  realtimeEvents.emit(WsEventType.Message, message);
  return Number(process.hrtime.bigint() - start) / 1000;
};

test('time and memory of the stores', async () => {
  prepareContext();
  const device = {
    productName: 'Orvel',
    appVersion: '1',
    currentDevice: 'bench',
    httpEngine: 'axios',
  };
  api.init({...device, host: process.env.BENCH_SERVER ?? ''});
  context.identity.actions.actualize({id, token});

  const empty = await usedMemory();
  await loadLists();
  const lists = (await usedMemory()) - empty;
  const screens = [long, short].map(userId =>
    context.messages.selectors.getConversation$(userId).subscribe(),
  );
  await readToTheEnd(short);
  await readToTheEnd(long);
  const open = (await usedMemory()) - empty;

  const times = {long: [] as number[], short: [] as number[]};
  for (let round = 0; round < ROUNDS; round += 1) {
    // In turns, so that a busy moment of the machine falls on both chats.
    times.long.push(receive(long));
    times.short.push(receive(short));
  }
  screens.forEach(screen => screen.unsubscribe());
  const left = (await usedMemory()) - empty;

  const figures: Figures = {
    newMessage: {long: median(times.long), short: median(times.short)},
    memory: {lists, open, left},
  };
  writeSync(FIGURES, JSON.stringify(figures));
}, 300_000);
