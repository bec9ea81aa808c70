import AsyncStorage from '@react-native-async-storage/async-storage';
import {lastValueFrom} from 'rxjs';
import {applicationFetches, memberFetches, memberResets} from '@/core/bootstrap/services';
import {staticConfig} from '@/core/config';
import {ignoreFailure} from '@/core/guard';
import {initializePersistence, initialPersistence} from '@/core/persistence';
import * as shared from '@/core/state';
import {DisplayPlace} from '@/core/theme/displayPlace';
import {PartnerInviteLinkChecker} from '@/services/partners/PartnerInviteLinkChecker';
import {savePromoCodeValueToPersistence} from '@/services/purchases/linkValues';
import {SessionService} from '@/services/session/SessionService';
import {sessionEnd} from '@/services/session/sessionEnd';
import {completed, signIn, signOut} from '../../test/member';
import {startStandIn, until} from '../../test/standIn';
import {context} from './context';

jest.mock('@/platform/socket', () => ({openSocket: jest.fn()}));

const standIn = startStandIn();

beforeAll(async () => {
  await initializePersistence();
  context.config.actions.set(staticConfig.config);
  SessionService.shared().endWith(sessionEnd);
});

// Loads that go on trying end with the member.
afterAll(signOut);

type Model = {store: {getState: () => object}};

/** Everything that screens could show, as one text. */
const shown = () => {
  const {user, config: _config, constants: _constants, ...models} = context;
  const stores = Object.entries({...user, ...models}).map(([name, {store}]: [string, Model]) => [
    name,
    store.getState(),
  ]);
  return JSON.stringify([stores, shared]);
};

const fetchFor = (id: string) => Object.values(memberFetches).forEach(fetch => fetch(id));

const fillSharedValues = (userId: string) => {
  shared.appleAuthInfoStorage.setAuthInfo({fullName: {givenName: 'Formerly'}});
  shared.editMessageState.setState({messageTag: '1', messageText: 'Formerly typed'});
  shared.selectedMessageState.setState({
    message: 'Formerly said',
    isCopyAvailable: true,
    isEditAvailable: false,
    isDeleteAvailable: false,
  });
  shared.bottomActionSheetHandler.setHandlerState({title: 'Formerly asked', description: ''});
  shared.verifiedProfileBottomActionSheetHandler.setHandlerState({isMyProfile: true});
  shared.actionButtonSparkTrigger.triggerForUser(userId);
  shared.feedActiveCardType.setType(shared.FeedActiveCardType.UserDetails);
  shared.feedBannerDifferentLocations.setDisplayType('fartherAway');
  shared.likesReloadTrigger.setReloadTrigger(1);
  shared.premiumPackagesCache.setCanUse(true);
  shared.purchasePremiumState.setInCurrentSession(true);
  shared.SearchConfig.searchArea = 'virtual';
  shared.profileCardIndexCache.setIndexForId(DisplayPlace.Feed, userId, 2);
  shared.profileCardOffsetCache.setOffsetForId(DisplayPlace.Feed, userId, 200);
  shared.profileCardMatchAnimationState.setAnimationStateForId(userId, 1);
};

/** The session ends without a sign-out, and the application starts anew. */
const loseSession = () => {
  signOut();
  Object.values(memberResets).forEach(reset => reset());
};

const enter = (member: {id: string; token: string}) => fetchFor(signIn(standIn.server, member));

test('after a refused token, stored values are there for their owner and for nobody else', async () => {
  const {waitingList, users, benefits} = context;
  const kept = () => ({
    step: waitingList.selectors.step,
    isUploaded: waitingList.selectors.newInfoUploaded,
    seen: Object.keys(users.selectors.searchExaminedUserIds),
    premiumDays: benefits.selectors.promoCodeData.subTtlDays,
  });
  const former = standIn.server.control.member();
  enter(former);
  waitingList.actions.setStep('InterestsQuestionAfterWL');
  waitingList.actions.setNewInfoUploaded(true);
  users.actions.searchExamine('42');
  await completed(done => benefits.actions.applyPromoCode('SUB1MON', done));
  const ofFormer = kept();

  loseSession();
  enter(former);
  expect(kept()).toEqual(ofFormer);

  loseSession();
  await savePromoCodeValueToPersistence('OF-THE-NEXT');
  const next = standIn.server.control.member();
  const nothing = {step: null, isUploaded: false, seen: [], premiumDays: undefined};
  enter(next);
  expect(kept()).toEqual(nothing);
  expect(initialPersistence.read('promocodes', 'promocode')).toBe('OF-THE-NEXT');
  loseSession();
  enter(next);
  expect(kept()).toEqual(nothing);
  loseSession();
});

test.each([
  {answer: {accepted: true}, isKept: false},
  {answer: {isSent: true}, isKept: false},
  {answer: {declined: false}, isKept: true},
])('a partner invitation with $answer waits for the next member: $isKept', async row => {
  const checker = PartnerInviteLinkChecker.shared();
  enter(standIn.server.control.member());
  await checker.write({code: 'abc', userId: '9', ...row.answer});
  loseSession();
  enter(standIn.server.control.member());
  await until(() => context.user.profile.selectors.gender);
  expect(Boolean(await checker.readAsync())).toBe(row.isKept);
  loseSession();
});

test('when every request of a sign-in fails once, everything arrives all the same', async () => {
  const {control, log, rule} = standIn.server;
  const member = control.member({name: 'Patient', gender: 'mal', waitlist: 'approved'});
  // Requests of earlier members may still arrive.
  const isOwn = ({authorization}: Record<string, unknown>) =>
    !authorization || String(authorization).includes(member.token);
  const failed = () => log.after().filter(({status, headers}) => status === 500 && isOwn(headers));
  const missing = () =>
    failed()
      .map(({path}) => path)
      .filter(path => !log.after().some(entry => entry.path === path && entry.status === 200))
      // The application brings its own questions and stickers along.
      .filter(path => !/quiz|stickers/.test(path));
  log.clear();
  const mend = rule({path: '**', status: 500});
  Object.values(applicationFetches).forEach(fetch => fetch());
  enter(member);
  await until(() => failed().length > 20 && log.after().every(({status}) => status));
  mend();
  const {profile, tags} = context.user;
  const isAllThere = () =>
    missing().length === 0 && profile.selectors.name && tags.selectors.waitList;
  await until(isAllThere).catch(ignoreFailure);
  expect(missing()).toEqual([]);
  expect([profile.selectors.name, tags.selectors.waitList]).toEqual(['Patient', 'approved']);
  loseSession();
}, 20_000);

test('nothing of a member is shown, sent or stored under the next one', async () => {
  const {control, log, rule} = standIn.server;
  const former = control.member({
    name: 'Formerly',
    interests: ['formerly-liked'],
    preferences: {desires: ['formerly-custom'], 'desired-relationship': 'Formerly written'},
    tags: ['formerly-tagged'],
    balance: 87_654,
    boosts: 87_654,
  });
  const admirer = control.member({name: 'Formerly met', gender: 'mal'}).id;
  control.act({member: admirer, does: 'like', to: former.id});
  control.act({member: admirer, does: 'write', to: former.id, text: 'Formerly said'});
  const next = control.member({name: 'Next'});
  const trace = new RegExp(`ormerly|\\b(87654|${former.id}|${admirer})\\b`);

  signIn(standIn.server, former);
  fetchFor(former.id);
  await until(() => /Formerly written/.test(shown()) && /Formerly said/.test(shown()));
  context.quiz.actions.setQuizResult({questionId: 'desires', answer: ['formerly-custom']});
  await completed(done => context.benefits.actions.applyPromoCode('SUB1MON', done));
  const untouched = JSON.stringify(shared);
  fillSharedValues(admirer);

  // Some answers are still on their way when the member leaves, and the next one gets none.
  rule({path: '**', delayMs: 50});
  fetchFor(former.id);
  await lastValueFrom(SessionService.shared().logout());
  Object.values(memberResets).forEach(reset => reset());
  expect(shown()).not.toMatch(trace);
  expect(JSON.stringify(shared)).toBe(untouched);
  expect([
    shared.profileCardIndexCache.getIndexForId(DisplayPlace.Feed, admirer),
    shared.profileCardOffsetCache.getOffsetForId(DisplayPlace.Feed, admirer),
    shared.profileCardMatchAnimationState.getAnimationStateForId(admirer),
  ]).toEqual([undefined, undefined, undefined]);

  rule({path: '**', status: 500});
  signIn(standIn.server, next);
  fetchFor(next.id);
  const requests = () => log.after().filter(({headers}) => headers.authorization);
  const sent = () =>
    requests().filter(({headers}) => String(headers.authorization).includes(next.token));
  await until(() => sent().length > 20 && requests().every(({status}) => status));
  // Likes are kept under their owner's id until the next member's take their place.
  await until(async () =>
    (await AsyncStorage.getItem('my-likes.my-likes-state'))?.includes(next.id),
  );
  expect(shown()).not.toMatch(trace);
  expect(JSON.stringify(sent())).not.toMatch(trace);
  const keys = await AsyncStorage.getAllKeys();
  const ofNext = keys.filter(key => !key.startsWith(former.id));
  expect(JSON.stringify(await AsyncStorage.multiGet(ofNext))).not.toMatch(trace);
}, 20_000);
