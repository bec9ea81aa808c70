/*
 * Runs premium on fake timers to check when it ends and when it pays Voziz.
 */
import {DAY} from './Premium';
import {World} from './World';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const start = (days: number, isBought: boolean) => {
  const world = new World();
  const member = world.add();
  world.premium.grant(member, days, isBought);
  return {
    world,
    member,
    isPremium: () => member.tags.has('subscription') && member.tags.has('membership'),
  };
};

test('premium runs out after its days, also when they are more than a timer can hold', () => {
  const {world, member, isPremium} = start(30, false);
  jest.advanceTimersByTime(29.9 * DAY);
  expect(isPremium()).toBe(true);

  // Added on day 29.9, the 7 days move the end from day 30 to 37: still premium at 36.9, over at
  // 37.1.
  world.premium.grant(member, 7);
  jest.advanceTimersByTime(7 * DAY);
  expect(isPremium()).toBe(true);
  jest.advanceTimersByTime(0.2 * DAY);
  expect([...member.tags]).toEqual([]);
  expect(member.balance).toBe(0);
});

test('a bought membership brings Voziz for each day that it is used', () => {
  const {member} = start(7, true);
  jest.advanceTimersByTime(DAY);
  expect(member.balance).toBe(50);

  jest.advanceTimersByTime(DAY);
  expect(member.balance).toBe(50);

  // A day pays only if the member was online within the DAY before it ends, so day 2 brought
  // nothing and day 3 does.
  member.lastOnline = new Date();
  jest.advanceTimersByTime(DAY);
  expect(member.balance).toBe(100);
});
