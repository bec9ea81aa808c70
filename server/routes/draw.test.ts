/*
 * Tests the prize draw over HTTP against a server that is started once and reset before each test.
 * Requests go through a signed-in client, while likes and new draws are put straight into the
 * server's world, which lets a test choose their time and outcome.
 */
import {UserEventType} from '@/api/enumerations';
import {WsEventType} from '@/api/realtime/wsEventType';
import {type StandIn, startServer} from '../startServer';
import {signIn} from '../testClient';

let standIn: StandIn;
beforeAll(async () => {
  standIn = await startServer();
});
beforeEach(() => standIn.reset());
afterAll(() => standIn.close());

const HISTORY = '/benefits/:me/dailydrop/history';

test('a prize is claimed once, and the next draw brings a new result', async () => {
  const dora = await signIn(standIn, 'dora');
  expect(await dora.get(HISTORY)).toEqual({isWinner: true, benefit: '100voziz', received: false});

  expect((await dora.call('POST', HISTORY, {})).status).toBe(200);
  // The second claim has to fail without paying again, which the balance of exactly 100 proves.
  expect((await dora.call('POST', HISTORY, {})).status).toBe(409);
  expect(dora.member.balance).toBe(100);
  expect(await dora.get(HISTORY)).toMatchObject({received: true});

  // An empty draw replaces the one that was won, so the history then has neither a benefit nor a
  // claim.
  standIn.control.change(dora.id, {draw: {}});
  expect(await dora.heard(WsEventType.DailyDropFinished)).toHaveLength(1);
  expect(await dora.get(HISTORY)).toEqual({isWinner: false, received: false});
});

test('a like takes part in the draw of its day only', async () => {
  const dora = await signIn(standIn, 'dora');
  const like = (user: string, daysAgo: number) =>
    standIn.world.feed.add({
      holder: dora.id,
      user,
      type: UserEventType.MyLike,
      at: new Date(Date.now() - daysAgo * 24 * 60 * 60 * 1000),
    });
  const hasLike = async () => (await dora.get('/benefits/:me/dailydrop/status')).hasLike;

  // 1.01 days are a day and about 14 minutes, so this like lies before the current draw at
  // whatever hour the test runs.
  like('121', 1.01);
  expect(await hasLike()).toBe(false);
  like('122', 0);
  expect(await hasLike()).toBe(true);
});

test('the winners of the week are members who can be looked at', async () => {
  const dora = await signIn(standIn, 'dora');
  const {result} = await dora.get('/benefits/dailydrop/history?type=weekly');
  expect(result).toHaveLength(4);
  const {channelOperatorId} = await dora.get('/channel/config/orvel');
  // Each winner's profile is fetched, because the thumbnail has to be the name of a photo or video
  // which that profile really lists.
  for (const {userId, thumbnail} of result) {
    expect(userId).not.toBe(channelOperatorId);
    const {media} = await dora.get(`/users/${userId}`);
    expect(media).toContainEqual(expect.objectContaining({baseName: thumbnail}));
  }
});
