import {writeSync} from 'node:fs';
import {type UserEvent, userAdapter} from '@/api/adapters';
import {withContact} from '@/stores/contacts/contactsState';
import {context} from '@/stores/context';
import {withLike} from '@/stores/likes/likesState';
import {prepareContext} from '@/stores/rootContext';
import {median} from '../measure';

/** Microseconds from an event whose member is fetched to what the list and its badge read. */
export type ListFigures = Record<'chats' | 'likes', {long: number; short: number}>;

const FIGURES = 3;
const ROUNDS = 5;
const EVENTS = 100;

const sizes: {long: number; short: number} = JSON.parse(process.env.BENCH_SIZES ?? '{}');

let time = 0;

/** As it comes from the server: parsed from a text, newer than all before. */
const eventOf = (member: number) => {
  time += 1;
  const media = [1, 2, 3].map(photo => ({
    baseName: `${member}-${photo}`,
    mediaType: 'image/jpeg',
    tags: [],
  }));
  const record = JSON.parse(JSON.stringify({id: String(100_000 + member), media}));
  const event = {
    timestamp: time,
    stack: 1,
    payload: {meta: {}},
    'user-details': userAdapter(record),
  };
  return {userId: record.id, event: event as UserEvent};
};

type Arrival = ReturnType<typeof eventOf>;

const lists = {
  chats: {
    model: () => context.contacts,
    badge: () => context.contacts.selectors.unreadMessages$,
    add: ({userId, event}: Arrival) =>
      context.contacts.store.setState(state => withContact(state, {userId, contact: event})),
    /** One of those who are listed writes again, from anywhere in the list. */
    next: (size: number, index: number) => (index * 7919) % size,
  },
  likes: {
    model: () => context.likes,
    badge: () => context.likes.selectors.unreadCount$,
    add: ({userId, event}: Arrival) =>
      context.likes.store.setState(state => withLike(state, {userId, like: event})),
    /** Somebody new. */
    next: (size: number, index: number) => size + index,
  },
};

const timesAmong = (
  {model, badge, add, next}: (typeof lists)[keyof typeof lists],
  size: number,
) => {
  model().actions.reset();
  for (let member = 0; member < size; member += 1) {
    add(eventOf(member));
  }
  let unread = 0;
  const reader = badge().subscribe(count => {
    unread = count;
  });
  const times = Array.from({length: EVENTS}, (_, index) => {
    const arrival = eventOf(next(size, index));
    const start = process.hrtime.bigint();
    add(arrival);
    return Number(process.hrtime.bigint() - start) / 1000;
  });
  reader.unsubscribe();
  expect(unread).toBeGreaterThanOrEqual(size);
  return times;
};

/** In turns, so that both lengths meet the same load of the machine. */
const measure = (list: (typeof lists)[keyof typeof lists]) => {
  const rounds = Array.from({length: ROUNDS}, () => ({
    long: timesAmong(list, sizes.long),
    short: timesAmong(list, sizes.short),
  }));
  return {
    long: median(rounds.flatMap(({long}) => long)),
    short: median(rounds.flatMap(({short}) => short)),
  };
};

test('one event in long and short lists', () => {
  prepareContext();
  const figures: ListFigures = {chats: measure(lists.chats), likes: measure(lists.likes)};
  writeSync(FIGURES, JSON.stringify(figures));
}, 300_000);
