/*
 * Checks the decisions on selfies and the waiting list, with fake timers in place of the
 * moderators' delay. Each test builds a new world with one unapproved man, whose email address
 * chooses the outcome, and most compare the events he receives, in order.
 */
import {WsEventType} from '@/api/realtime/wsEventType';
import {World} from './World';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const newcomer = (email: string) => {
  const world = new World();
  const member = world.add({email, gender: 'mal', tags: new Set(['unapproved'])});
  const told: unknown[] = [];
  world.streams.listen(member.id, ({type, payload}) => {
    const {tags, tag} = payload as {tags?: string[]; tag?: string};
    // The count has to be right by the time the decision is announced.
    told.push(type === WsEventType.UserTagUnset ? `-${tag}` : `${tags} ${member.declinedCount}`);
  });
  return {world, member, told};
};

// Each row holds the events of a first and a second review. A decline happens only while the count
// is 0, so the second review approves. The unapproved tag goes once, so a later approval does not
// announce it again.
test.each([
  [
    'me@orvel.test',
    ['in-progress 0', 'approved 0', '-unapproved'],
    ['in-progress 0', 'approved 0'],
  ],
  [
    'me+declined@orvel.test',
    ['in-progress 0', 'declined 1'],
    ['in-progress 1', 'approved 1', '-unapproved'],
  ],
  ['me+hold@orvel.test', ['in-progress 0'], ['in-progress 0']],
])('the reviews of %s', (email, first, second) => {
  const {world, member, told} = newcomer(email);
  for (const expected of [first, second]) {
    told.length = 0;
    world.reviews.start(member);
    // One millisecond short of the review's length only the start may have been announced.
    jest.advanceTimersByTime(14_999);
    expect(told).toEqual(expected.slice(0, 1));
    jest.advanceTimersByTime(1);
    expect(told).toEqual(expected);
  }
});

test('an offer lets a man in early, but only during his first review', () => {
  const {world, member} = newcomer('me+declined@orvel.test');
  world.reviews.approveEarly(member);
  expect(member.waitList).toBeUndefined();

  world.reviews.start(member);
  jest.advanceTimersByTime(15_000);
  world.reviews.start(member);
  // The earlier decline has raised the count to 1, so the offer changes nothing now.
  world.reviews.approveEarly(member);
  expect(member.waitList).toBe('in-progress');

  const other = newcomer('you@orvel.test');
  other.world.reviews.start(other.member);
  other.world.reviews.approveEarly(other.member);
  // Clearing the list shows that the review's timer, still pending, finds the decision made and
  // sends nothing more.
  other.told.length = 0;
  jest.advanceTimersByTime(15_000);
  expect([other.member.waitList, other.told]).toEqual(['approved', []]);
});

test.each([
  ['me@orvel.test', ['in-progress 0', 'verified 0', '-unapproved']],
  ['me+required@orvel.test', ['in-progress 0', 'required 0']],
])('the first selfie of %s', (email, expected) => {
  const {world, member, told} = newcomer(email);
  world.reviews.verify(member);
  jest.advanceTimersByTime(3_000);
  expect(told).toEqual(expected);
  // A refused selfie is remembered by member, so the second one passes even with the same address.
  world.reviews.verify(member);
  jest.advanceTimersByTime(3_000);
  expect(member.verification).toBe('verified');
});

test('a man under review stays unapproved when his selfie is accepted', () => {
  const {world, member} = newcomer('me+hold@orvel.test');
  // The hold keeps him on the waiting list, and while he has a place there a verified selfie does
  // not remove the tag.
  world.reviews.start(member);
  world.reviews.verify(member);
  jest.advanceTimersByTime(3_000);
  expect([member.verification, member.tags.has('unapproved')]).toEqual(['verified', true]);
});
