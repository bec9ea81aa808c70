import {
  RelationshipGoalsPreferences,
  SexualOrientationPreferences,
  UserEventType,
} from '@/api/enumerations';
import {INTERESTS} from '@/stores/quiz/interests';
import {ageOf, distanceBetween} from './records';
import {seed} from './seed';
import {World} from './World';

const world = new World();
seed(world);
afterAll(() => world.timers.clear());
const anna = world.member('9');
const inhabitants = [...world.members.values()].filter(
  ({id}) => Number(id) > 100 && Number(id) <= 140,
);

test('the members are as varied as the tests of the application need them', () => {
  const within = (km: number) =>
    inhabitants.filter(member => (distanceBetween(anna, member) ?? 0) <= km).length;
  expect([within(16), within(200), inhabitants.length]).toEqual([20, 30, 40]);

  const ages = inhabitants.map(({birthday = ''}) => ageOf(birthday));
  expect([Math.min(...ages), Math.max(...ages)]).toEqual([20, 60]);

  const all = <T>(read: (member: (typeof inhabitants)[number]) => T | T[] | undefined) =>
    [...new Set(inhabitants.flatMap(read))].sort();
  expect(all(({preferences}) => preferences['sexual-orientation'])).toEqual(
    Object.values(SexualOrientationPreferences).sort(),
  );
  expect(all(({preferences}) => preferences['relationship-goals'])).toEqual(
    Object.values(RelationshipGoalsPreferences).sort(),
  );
  expect(all(({interests}) => interests).filter(id => !id || !(id in INTERESTS))).toEqual([]);
});

test.each(['9', '12', '15', '18'])('account %s starts with likes and visits', id => {
  expect(world.feed.list(id, [UserEventType.Like])).toHaveLength(3);
  expect(world.feed.list(id, [UserEventType.UserExamined])).toHaveLength(2);
});
