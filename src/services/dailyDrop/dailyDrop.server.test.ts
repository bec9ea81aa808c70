import {InviteCodeType} from '@/api/enumerations';
import {finished} from '@/core/flux';
import {initializePersistence} from '@/core/persistence';
import {timeInterval} from '@/core/timeInterval';
import {NavigationService} from '@/navigation/NavigationService';
import {context} from '@/stores/context';
import {signIn, signOut} from '../../../test/member';
import {startStandIn, until} from '../../../test/standIn';
import {getCardScratchedTime, saveCardScratchedTime} from './cardScratchedTime';
import {claimPrize} from './claimPrize';
import {getIsRegisteredAfterTodaysDrop, handleDailyDropDeepLink, openDailyDrop} from './routing';

const standIn = startStandIn();
beforeAll(() => initializePersistence());

const navigate = jest.spyOn(NavigationService, 'navigate');
const ago = (time: number) => new Date(Date.now() - time);

type Student = {
  hasFriend?: boolean;
  isClosed?: boolean;
  registered?: Date;
  result?: 'none' | 'lost' | 'won' | 'received';
  scratched?: Date;
  failing?: string;
};

const enter = async (student: Student = {}) => {
  const {hasFriend = true, result = 'won', registered = ago(timeInterval.week)} = student;
  const {control, world, log} = standIn.server;
  signOut();
  context.benefits.actions.reset();
  const me = control.member({'registration-date': registered.toISOString()});
  const member = world.member(me.id);
  const code = world.invites.create(member, InviteCodeType.Students);
  if (hasFriend) {
    world.invites.accept(world.member(control.member().id), code, InviteCodeType.Students);
  }
  if (result !== 'none') {
    world.draw.set(member, result === 'lost' ? undefined : '100voziz');
  }
  if (result === 'received') {
    world.draw.claim(member);
  }
  control.moveDraw(
    student.isClosed ? {endsIn: 10, claimEndsIn: 20} : {endsIn: -2, claimEndsIn: 10},
  );
  signIn(standIn.server, me);
  await finished(context.user.profile.actions.get);
  saveCardScratchedTime(student.scratched ?? null);
  if (student.failing) {
    standIn.server.rule({path: `/benefits/${me.id}/${student.failing}`, status: 500});
  }
  log.clear();
  navigate.mockReset().mockImplementation(() => {});
  return member;
};

const asked = () =>
  standIn.server.log
    .after()
    .flatMap(({path}) => /^\/benefits\/.*(invites|config|status|history)/.exec(path)?.[1] ?? []);

describe('the way in', () => {
  const STEPS = ['invites', 'config', 'status', 'history'];
  const yesterday = ago(timeInterval.day);
  const FAILING = {failing: 'dailydrop/history'};

  test.each<[string, Student, string, number]>([
    ['nobody has joined', {hasFriend: false}, 'home', 1],
    ['the invitations fail', {failing: 'invites'}, 'home', 1],
    ['the draw is ahead', {isClosed: true}, 'waiting', 3],
    ['there is no result', {result: 'none'}, 'waiting', 3],
    ['the status fails', {failing: 'dailydrop/status'}, 'results', 4],
    ['it fails, and nothing was won', {failing: 'dailydrop/status', result: 'none'}, 'waiting', 4],
    ['status and history fail', {failing: 'dailydrop/*'}, 'results', 4],
    ['the member came after the draw', {registered: new Date()}, 'waiting', 3],
    ['the prize was received', {result: 'received'}, 'waiting', 4],
    ['a losing card is covered', {result: 'lost'}, 'results', 4],
    ['the history fails', FAILING, 'results', 4],
    ['it fails, and a card was scratched', {...FAILING, scratched: yesterday}, 'results', 4],
    ['a winning card was scratched', {scratched: yesterday}, 'results', 4],
    ['a losing card was scratched', {result: 'lost', scratched: yesterday}, 'waiting', 4],
  ])('when %s', async (_when, student, screenState, requests) => {
    await enter(student);
    await handleDailyDropDeepLink();
    expect(navigate.mock.calls).toEqual([
      screenState === 'home' ? ['DailyDrop'] : ['DailyDropGame', {screenState}],
    ]);
    expect(asked()).toEqual(STEPS.slice(0, requests));
  });

  test.each(['invites', 'dailydrop/status', 'dailydrop/history'])(
    'does not wait for silent %s',
    async path => {
      const {id} = await enter();
      await finished(context.benefits.actions.getStudentInviteCodes);
      standIn.server.rule({path: `/benefits/${id}/${path}`, silent: true});
      const start = Date.now();
      await handleDailyDropDeepLink();
      expect(navigate.mock.calls).toEqual([['DailyDropGame', {screenState: 'results'}]]);
      expect(Date.now() - start).toBeLessThan(5000);
    },
  );

  test('ends without a screen when the member has left or gone elsewhere', async () => {
    await enter();
    await openDailyDrop({isWanted: () => false});
    const opening = handleDailyDropDeepLink();
    signOut();
    await opening;
    expect(navigate).not.toHaveBeenCalled();
  });

  test.each([
    ['2026-01-14T16:59:59-08:00', false],
    ['2026-01-14T17:00:10-08:00', true],
  ])('a registration at %s is after a draw that ended at 17:00:30: %s', async (time, isAfter) => {
    await enter({registered: new Date(time)});
    expect(getIsRegisteredAfterTodaysDrop(new Date('2026-01-15T17:00:30-08:00'))).toBe(isAfter);
  });
});

describe('a claim', () => {
  const history = () => context.benefits.selectors.dailyDropHistory;
  const winner = async () => {
    const member = await enter({scratched: new Date()});
    await finished(context.benefits.actions.fetchDailyDropHistory);
    return member;
  };

  test('is sent once for two calls, and ends the prize and its card', async () => {
    await winner();
    await Promise.all([claimPrize(), claimPrize()]);
    expect(standIn.server.log.after().filter(({method}) => method === 'POST')).toHaveLength(1);
    expect(getCardScratchedTime()).toBeNull();
    await until(() => history().received);
  });

  test.each([
    ['the claim fails', {method: 'POST', times: 1}],
    ['the history fails too', {times: 2}],
  ] as const)('keeps prize and card when %s, and can be made again', async (_when, failure) => {
    const {id} = await winner();
    standIn.server.rule({path: `/benefits/${id}/dailydrop/history`, status: 500, ...failure});
    await expect(claimPrize()).rejects.toMatchObject({status: 500});
    expect(history()).toEqual({isWinner: true, benefit: '100voziz', received: false});
    expect(getCardScratchedTime()).toBeTruthy();
    await claimPrize();
    await until(() => history().received);
  });

  test('counts as received although the history cannot be read again', async () => {
    const {id} = await winner();
    standIn.server.rule({method: 'GET', path: `/benefits/${id}/dailydrop/history`, status: 500});
    await claimPrize();
    expect(history()).toEqual({isWinner: true, benefit: '100voziz', received: true});
  });

  test('succeeds when the server has taken an earlier one whose answer was lost', async () => {
    standIn.server.world.draw.claim(await winner());
    await claimPrize();
    expect(getCardScratchedTime()).toBeNull();
  });
});
