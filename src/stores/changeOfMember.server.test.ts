import AsyncStorage from '@react-native-async-storage/async-storage';
import {lastValueFrom} from 'rxjs';
import {memberFetches, memberResets} from '@/core/bootstrap/services';
import {staticConfig} from '@/core/config';
import {initializePersistence} from '@/core/persistence';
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
  return JSON.stringify(
    Object.entries({...user, ...models}).map(([name, {store}]: [string, Model]) => [
      name,
      store.getState(),
    ]),
  );
};

const fetchFor = (id: string) => Object.values(memberFetches).forEach(fetch => fetch(id));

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

  // Some answers are still on their way when the member leaves, and the next one gets none.
  rule({path: '**', delayMs: 50});
  fetchFor(former.id);
  await lastValueFrom(SessionService.shared().logout());
  Object.values(memberResets).forEach(reset => reset());
  expect(shown()).not.toMatch(trace);

  rule({path: '**', status: 500});
  signIn(standIn.server, next);
  fetchFor(next.id);
  const requests = () => log.after().filter(({headers}) => headers.authorization);
  const sent = () =>
    requests().filter(({headers}) => String(headers.authorization).includes(next.token));
  await until(() => sent().length > 20 && requests().every(({status}) => status));
  expect(shown()).not.toMatch(trace);
  expect(JSON.stringify(sent())).not.toMatch(trace);
  const keys = await AsyncStorage.getAllKeys();
  const ofNext = keys.filter(key => !key.startsWith(former.id));
  expect(JSON.stringify(await AsyncStorage.multiGet(ofNext))).not.toMatch(trace);
}, 20_000);
