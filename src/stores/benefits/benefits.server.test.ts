import {BenefitCodeType, DailyDropBenefit, InviteCodeType} from '@/api/enumerations';
import {finished} from '@/core/flux';
import {initializePersistence, initialPersistence} from '@/core/persistence';
import {completed, signIn} from '../../../test/member';
import {startStandIn, until} from '../../../test/standIn';
import {context} from '../context';
import {BenefitsError, toPackages} from './benefitsState';
import {DEFAULT_DAILY_DROP_CONFIG} from './dailyDrop';

const standIn = startStandIn();
beforeAll(() => initializePersistence());

const state = () => context.benefits.store.getState();

const enter = (fields = {}) => {
  const me = standIn.server.control.member(fields);
  signIn(standIn.server, me);
  context.benefits.actions.reset();
  standIn.server.log.clear();
  return me;
};

const requests = () => standIn.server.log.after().map(({method, path}) => `${method} ${path}`);

test('packages are bought with Voziz, and the state tells how it ended', async () => {
  const {id} = enter({balance: 60});
  const {actions, selectors} = context.benefits;
  expect(selectors.boostProfileBenefitId).toBe('');
  await completed(done => actions.fetchBenefits(done));
  expect(selectors.packages[selectors.likesBenefitId]).toMatchObject({price: 50});
  expect(selectors.boostProfileBenefitId).toBe('boost-orvel');

  const buy = async () => {
    const order = {id: selectors.likesBenefitId, count: 1};
    expect(await completed(done => actions.purchaseBenefit(order, done))).toBeUndefined();
    return selectors.error;
  };
  const answer = (status: number) =>
    standIn.server.rule({method: 'POST', path: `/benefits/${id}/**`, status, times: 1});
  expect(await buy()).toBe(BenefitsError.Purchased);
  expect(await buy()).toBe(BenefitsError.PaymentRequired);
  answer(201);
  expect(await buy()).toBe(BenefitsError.PaymentRequired);
  answer(500);
  expect(await buy()).toBe(BenefitsError.Unknown);
  // Whoever waits for a purchase is not told that a refused one is done.
  const refused = finished(done =>
    actions.purchaseBenefit({id: selectors.likesBenefitId, count: 1}, done),
  );
  await expect(refused).rejects.toBe(BenefitsError.PaymentRequired);
});

test('a package that is none takes no other with it', () => {
  const boost = {id: 'boost-orvel', price: 50, benefits: {}};
  expect(toPackages([null as never, boost]).packagesIds).toEqual(['boost-orvel']);
});

test('codes add up; a refused one adds none', async () => {
  const {id} = enter();
  const {actions} = context.benefits;
  const {VozizForReview, SevenDaysSubscription} = BenefitCodeType;
  standIn.server.rule({path: `/benefits/codes/${id}`, status: 500, times: 1});
  expect(await completed(done => actions.fetchBenefitCodes(done))).toMatchObject({status: 500});
  expect(state().benefitCodes).toBeNull();
  await completed(done => actions.applyBenefitCode(VozizForReview, done));
  expect(state().benefitCodes).toEqual([{type: VozizForReview, count: 1}]);
  standIn.server.rule({method: 'PUT', path: `/benefits/codes/${id}`, status: 409, times: 1});
  expect(
    await completed(done => actions.applyBenefitCode(SevenDaysSubscription, done)),
  ).toMatchObject({status: 409});
  expect(state().benefitCodes).toHaveLength(1);
});

test.each([
  ['7.00:00:00', 7],
  ['1.12:00:00', 1],
  ['12:00:00', null],
  [null, null],
])('a granted membership of %s counts as %s days', async (subscription, days) => {
  const {id} = enter();
  const path = `/users/${id}/benefits/history`;
  standIn.server.rule({path, status: 200, body: {subscription, voziz: 20}, times: 1});
  await completed(done => context.benefits.actions.fetchBenefitsHistory(done));
  expect(state().benefitsHistory).toEqual({subscription: days, voziz: 20});
  await completed(done => context.benefits.actions.deleteBenefitsHistory(done));
  expect(state().benefitsHistory).toBeNull();
});

test('the result of a promo code outlasts a restart, not the member', async () => {
  enter();
  const {actions, selectors} = context.benefits;
  await completed(done => actions.applyPromoCode('SUB1MON', done));
  expect(selectors.promoCodeData.subTtlDays).toBe(30);
  const applied = selectors.promoCodeData;
  expect(await completed(done => actions.applyPromoCode('SUB1MON', done))).toMatchObject({
    status: 409,
  });
  // At a start nobody is signed in yet, and everything is reset.
  actions.reset();
  expect(selectors.promoCodeData).toEqual(applied);
  initialPersistence.write('promocodes', 'promocode-data', undefined);
  actions.reset();
  expect(selectors.promoCodeData).toEqual({});
});

describe('invitations', () => {
  test('a new code is shared, listed with who took it, and withdrawn', async () => {
    const me = enter();
    const friend = standIn.server.control.member();
    const {actions, selectors} = context.benefits;
    await completed(done => actions.getPartnerInviteCode(done));
    const code = selectors.lastPartnerInviteCode ?? '';
    expect(code).not.toBe('');
    actions.addPartnerInviteCodeToState({code});
    expect(selectors.partnerInviteCodes).toEqual([{code}]);

    signIn(standIn.server, friend);
    await completed(done => actions.applyPartnerInviteCode({code}, done));
    signIn(standIn.server, me);
    await completed(done => actions.getPartnerInviteCodes(done));
    expect(selectors.partnerInviteCodesByUserId).toEqual({[friend.id]: code});

    const link = {type: InviteCodeType.Partner, code, attendeeId: friend.id};
    expect(await completed(done => actions.deleteInviteCodeForUser(link, done))).toBeUndefined();
    expect(selectors.partnerInviteCodes).toEqual([]);
    await completed(done => actions.getPartnerInviteCodes(done));
    expect(selectors.partnerInviteCodesByUserId).toEqual({});
  });

  test('open invitations stand side by side, each once', () => {
    enter();
    const {actions, selectors} = context.benefits;
    for (const code of ['A', 'B', 'A']) {
      actions.addPartnerInviteCodeToState({code});
    }
    expect(selectors.partnerInviteCodes).toEqual([{code: 'A'}, {code: 'B'}]);
  });

  test.each([
    {kind: 'Partner', list: 'partnerInviteCodes', type: InviteCodeType.Partner},
    {kind: 'Student', list: 'studentInviteCodes', type: InviteCodeType.Students},
  ] as const)(
    'an own $kind code goes once the server has deleted it',
    async ({kind, list, type}) => {
      const {id} = enter();
      const {actions, selectors, store} = context.benefits;
      await completed(done => actions[`get${kind}InviteCode`](done));
      const code = selectors[`last${kind}InviteCode`] ?? '';
      store.setState({[list]: [{code}, {code: 'OTHER'}]});
      const remove = () => completed(done => actions[`delete${kind}InviteCode`]({code}, done));

      standIn.server.rule({method: 'DELETE', path: '/benefits/**', status: 500, times: 1});
      expect(await remove()).toMatchObject({status: 500});
      expect(selectors[list]).toHaveLength(2);
      expect(await remove()).toBeUndefined();
      expect(selectors[list]).toEqual([{code: 'OTHER'}]);
      expect(requests().at(-1)).toBe(`DELETE /benefits/${id}/invites/code/${code}/${type}`);
    },
  );

  test('after a failure no earlier code is shared again', async () => {
    const {id} = enter();
    const {actions, selectors} = context.benefits;
    await completed(done => actions.getStudentInviteCode(done));
    expect(selectors.lastStudentInviteCode).toBeTruthy();
    standIn.server.rule({path: `/benefits/${id}/invites/code/students`, status: 500, times: 1});
    await completed(done => actions.getStudentInviteCode(done));
    expect(selectors.lastStudentInviteCode).toBeNull();
  });

  test.each([
    {attendeeId: '../users/42?x=', code: 'A'},
    {attendeeId: '42', code: '..'},
  ])('a made-up link $attendeeId $code reaches nobody else', async ({attendeeId, code}) => {
    enter();
    const link = {type: InviteCodeType.Partner, code, attendeeId};
    expect(
      await completed(done => context.benefits.actions.deleteInviteCodeForUser(link, done)),
    ).toBeTruthy();
    expect(requests()).toEqual([]);
  });
});

describe('the daily draw', () => {
  test('runs by the built-in rules while the server cannot be asked', async () => {
    enter();
    const {actions, selectors} = context.benefits;
    standIn.server.rule({path: '/benefits/dailydrop/config/orvel', status: 500, times: 1});
    expect(await completed(done => actions.fetchDailyDropConfig(done))).toMatchObject({
      status: 500,
    });
    expect(selectors.dailyDropConfig).toEqual(DEFAULT_DAILY_DROP_CONFIG);
    expect(selectors.dailyDropConfig.rules?.sections).toHaveLength(11);
    await completed(done => actions.fetchDailyDropConfig(done));
    expect(selectors.dailyDropConfig.dailyDrawEndTime).toBe('17:00:00');
    standIn.server.rule({path: '/benefits/dailydrop/config/orvel', status: 500, times: 1});
    await completed(done => actions.fetchDailyDropConfig(done));
    expect(selectors.dailyDropConfig.dailyDrawEndTime).toBe('17:00:00');
  });

  test('a finished draw brings its result; a prize that could not be claimed stays', async () => {
    const {id} = enter();
    const {actions, selectors} = context.benefits;
    standIn.server.control.change(id, {draw: {benefit: DailyDropBenefit.Voziz}});
    await until(() => selectors.dailyDropHistory.isWinner);
    const path = `/benefits/${id}/dailydrop/history`;
    standIn.server.rule({method: 'POST', path, status: 500, times: 1});
    const claim = () => completed(done => actions.receiveDailyDropBenefit(done));
    expect(await claim()).toMatchObject({status: 500});
    expect(selectors.dailyDropHistory.received).toBe(false);
    expect(await claim()).toBeUndefined();
    await completed(done => actions.fetchDailyDropHistory(done));
    expect(selectors.dailyDropHistory.received).toBe(true);
    await completed(done => actions.fetchDailyDropStatus(done));
    expect(selectors.dailyDropStatus).toMatchObject({isAvailable: true, hasLike: false});
  });
});
