/*
 * Tests the search routes against a running server that is reset before each test. The searcher
 * helper signs somebody in and adds two ways to search: one page of the current session, or all
 * pages from a fresh start. Some tests also reach into the server's world to prepare members, then
 * check over HTTP who is found.
 */
import {WsEventType} from '@/api/realtime/wsEventType';
import type {ServerSearchItem} from '@/api/records';
import {type StandIn, startServer} from '../startServer';
import {signIn} from '../testClient';

let standIn: StandIn;
beforeAll(async () => {
  standIn = await startServer();
});
beforeEach(() => standIn.reset());
afterAll(() => standIn.close());

const searcher = async (name = 'anna') => {
  const {get, ...client} = await signIn(standIn, name);
  const search = async (query: string): Promise<string[]> => {
    const found: ServerSearchItem[] = await get(`/users/:me/search/orvel?${query}`);
    return found.map(item => item.userId);
  };
  // Starts the session over first, because members handed out before would otherwise be missing,
  // then asks for pages until an empty one comes.
  const searchAll = async (query: string) => {
    await client.call('DELETE', '/users/:me/search/orvel');
    const all: string[] = [];
    for (let page = await search(query); page.length > 0; page = await search(query)) {
      all.push(...page);
    }
    return all;
  };
  return {...client, get, search, searchAll};
};

test('a session hands out each member once, ten at a time, until it starts over', async () => {
  const {search, call, heard} = await searcher();
  const first = await search('virtualLocation=virtual');
  const second = await search('virtualLocation=current');
  expect([first.length, second.length]).toEqual([10, 10]);
  // Twenty different ids mean that no member is on both pages, although the query changed in
  // between.
  expect(new Set([...first, ...second]).size).toBe(20);
  expect(await heard(WsEventType.UserTagFirstSearchCompleted)).toHaveLength(1);

  await call('DELETE', '/users/:me/search/orvel');
  expect(await search('virtualLocation=virtual')).toEqual(first);
  // The order is the same after a restart, but the event for the first search does not come a
  // second time.
  expect(await heard(WsEventType.UserTagFirstSearchCompleted)).toEqual([]);
});

test('each key of the query filters, and an empty one does not', async () => {
  standIn.control.member({email: 'eve@orvel.test'});
  const {searchAll} = await searcher('eve');
  // Among the members who are written out one by one.
  const found = async (query: string) =>
    (await searchAll(query)).filter(id => Number(id) <= 140).sort();

  // The two empty keys have to be ignored: an empty height must neither filter nor fail as a
  // number.
  expect(await found('genderIdentity=non-binary&height[min]=&partner=')).toEqual(['110']);
  expect(await found('age[min]=60&age[max]=150')).toEqual(['118', '140']);
  expect(await found('virtualLocation=Berlin')).toEqual(['120']);
  expect(
    await found('height[min]=187&genderAtBirth=mal&maxDistance=100&virtualLocation=current'),
  ).toEqual(['134']);
  expect(await found('partner=true&partnerGenderIdentityWoman=man&genderAtBirth=fem')).toEqual([
    '114',
  ]);
  // The same query as above but for the partner's gender, which shows that this key alone decides
  // about 114.
  expect(await found('partner=true&partnerGenderIdentityWoman=woman&genderAtBirth=fem')).toEqual(
    [],
  );
  // Orientations are asked for by gender: one list for men, another for women.
  expect(await found('sexualOrientationMal=queer&sexualOrientationFem=fluid')).toEqual([
    '113',
    '138',
  ]);

  const week = new Date(Date.now() - 7 * 24 * 3600 * 1000).toISOString();
  const all = await found('virtualLocation=virtual');
  // Makes sure that 112 is found without the filter; otherwise the next check would pass even if
  // lastOnline did nothing.
  expect(all.filter(id => id === '112')).toEqual(['112']);
  expect(await found(`lastOnline=${week}`)).toEqual(all.filter(id => id !== '112'));
});

test('some members are left out, and a boosted one leads', async () => {
  const {world} = standIn;
  const {searchAll, call, member} = await searcher();
  // The cast makes a tuple of the mapped array, so that each name has a definite member type.
  const [liker, partner, hidden, dismissed, boosted] = ['124', '125', '127', '128', '140'].map(id =>
    world.member(id),
  ) as [typeof member, typeof member, typeof member, typeof member, typeof member];
  // Each member gets a different reason: a like given, a message written, a tag, a dismissal over
  // HTTP, and a boost that lasts another minute.
  world.likes.accept(liker, member);
  world.dialogs.write(partner.id, member.id, {text: 'hi'});
  hidden.tags.add('hidden');
  await call('POST', `/users/:me/search/orvel/${dismissed.id}/hide`, {});
  boosted.boostedUntil = Date.now() + 60_000;

  const found = await searchAll('genderAtBirth=mal');
  expect(found[0]).toBe(boosted.id);
  // The searcher is in the list too, as nobody should find themselves.
  for (const {id} of [member, liker, partner, hidden, dismissed]) {
    expect(found).not.toContain(id);
  }
});

test('the locations are those where somebody matches', async () => {
  const {get} = await searcher();
  const cities = async (query: string) =>
    (await get(`/users/:me/search/orvel/locations/count?${query}`)).locations.map(
      ({city}: {city: string}) => city,
    );
  expect(await cities('mode=sub&age[min]=60')).toEqual(['Miami', 'London']);
  const berliner = 'age[min]=35&age[max]=35&genderAtBirth=fem&sexualOrientationFem=homoflexible';
  // Both calls look for the same people. Berlin drops out in free mode because of the city, not
  // for want of a match.
  expect([await cities(`mode=sub&${berliner}`), await cities(`mode=free&${berliner}`)]).toEqual([
    ['Berlin'],
    [],
  ]);
});

test.each(['age[min]=old', 'lastOnline=soon', 'maxDistance=-1'])('%s is refused', async query => {
  const {call} = await searcher();
  const {status, body} = await call('GET', `/users/:me/search/orvel?${query}`);
  // The refusal names the key at fault, so age[min]=old has to come back with age[min].
  expect([status, body.src]).toEqual([400, query.split('=')[0]]);
});
