/*
 * Runs the habits in a seeded world under fake timers, so that minutes of waiting pass at once.
 * The tests speak as one member through `say`, let time go by with `pass`, and read the replies
 * with `answersOf`. The delays they pass have to cover those in the habits, such as three seconds
 * for an answer.
 */
import type {ServerMessage} from '@/api/records';
import {seed} from './seed';
import {World} from './World';

let world: World;
beforeEach(() => {
  jest.useFakeTimers();
  world = new World();
  seed(world);
  world.habits.on = true;
});
afterEach(() => {
  // Drops what is still planned, such as the next round, before the real clock returns.
  world.timers.clear();
  jest.useRealTimers();
});

const say = (to: string, text: string, meta: ServerMessage['meta'] = {}, by = '9') =>
  world.dialogs.post(world.member(by), to, {tag: `${by}_${world.nextId()}`, text, meta});
const pass = (seconds: number) => jest.advanceTimersByTime(seconds * 1000);
/** Everything that the other member has written since the last own message, oldest first. */
const answersOf = (other: string, to = '9') => {
  const page = world.dialogs.page(to, other, 0, 50);
  // The page has the newest message first, so all that stands before the first own message came
  // after it. Without an own message the whole page counts.
  const own = page.findIndex(({sender}) => sender === to);
  return page.slice(0, own < 0 ? undefined : own).reverse();
};

test('most members read at once and give several messages one answer', () => {
  expect(say('125', 'Hi').read).toBe(true);
  say('125', 'How are you?');
  expect(answersOf('125')).toEqual([]);
  pass(3);
  expect(answersOf('125')).toHaveLength(1);
  pass(60);
  expect(answersOf('125')).toHaveLength(1);
});

test('they accept a game, answer its card, and draw the next when it is their turn', () => {
  say('125', '', {game: {action: 'start'}});
  pass(6);
  // The game is accepted after three seconds and the card answered three seconds later, so six
  // cover both.
  expect(answersOf('125').map(({meta}) => meta?.game?.action)).toEqual(['acceptGame', 'answer']);

  // A sent card leaves the move to its sender, so ten seconds bring no reply.
  say('125', '', {game: {action: 'send'}});
  pass(10);
  expect(answersOf('125')).toEqual([]);
  say('125', 'Dogs', {game: {action: 'answer'}});
  pass(6);
  expect(answersOf('125').map(({meta}) => meta?.game?.action)).toEqual(['send', 'answer']);
  expect(world.dialogs.gameStatus('9', '125')).toMatchObject({
    status: 'active',
    answeringUserId: '9',
  });
});

test('the last digit of the id makes the difference', () => {
  for (const id of ['126', '127', '129']) {
    world.likes.accept(world.member('9'), world.member(id));
    say(id, 'Hello');
  }
  say('127', '', {game: {action: 'start'}});
  // Long enough for the like returned after five seconds by 126. For 127 the greeting and the game
  // fall into one wait, so only the game, which came last, is answered.
  pass(6);
  expect(answersOf('126')).toEqual([]);
  expect(world.relations.isMatch('9', '126')).toBe(true);
  expect(answersOf('127').map(({meta}) => meta?.game?.action)).toEqual(['end']);
  expect(world.relations.isMatch('9', '127')).toBe(false);
  expect(world.relations.has('129', '9', 'blocked')).toBe(true);

  // Member 128 counts its turns from 0, so five messages run through each kind of medium once.
  const kinds = Array.from({length: 5}, () => {
    say('128', 'Show me');
    pass(3);
    const {reference = '', deleteAfter} = answersOf('128')[0]?.meta ?? {};
    return `${reference?.split(':')[0]}${deleteAfter ? ' that vanishes' : ''}`;
  });
  expect(kinds).toEqual(['photo', 'video', 'photo that vanishes', 'sticker', 'giphy']);
});

test('the persona introduces itself once, and its third answer is a photo with a price', () => {
  const ben = world.member('12');
  world.persona.introduce(ben);
  world.persona.introduce(ben);
  expect(answersOf('2', '12')).toHaveLength(1);

  const references = Array.from({length: 10}, () => {
    say('2', 'Hi', {}, '12');
    pass(2);
    return answersOf('2', '12')[0]?.meta?.reference?.split(':')[0];
  });
  expect(references.slice(0, 4)).toEqual([undefined, undefined, 'photo-ai', undefined]);

  expect(say('2', 'One more', {}, '12').status).toBe(2);
  const [photo] = world.dialogs.page('12', '2', 0, 50).filter(({meta}) => meta?.tariffication);
  // Buying the same photo again succeeds too, and the balance is compared after both purchases.
  expect(world.dialogs.buy(ben, '2', photo?.id ?? 0)).toBe(true);
  expect(world.dialogs.buy(ben, '2', photo?.id ?? 0)).toBe(true);
  expect(ben.balance).toBe(180);
});

test('every two minutes one more member takes notice of whoever is there', () => {
  const types = () => world.feed.list('9', ['like.user', 'user.examined']).length;
  const before = types();
  pass(1);
  // The first second matters: the member must have been online later than the moment the habits
  // were turned on, not at that same moment.
  world.member('9').lastOnline = new Date();
  // The rounds at 120 and 240 seconds fall into this span, the first a visit and the second a
  // like.
  pass(240);
  expect(types()).toBe(before + 2);
  world.habits.on = false;
  pass(600);
  expect(types()).toBe(before + 2);
});
