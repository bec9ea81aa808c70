import {EMPTY} from 'rxjs';
import {api} from '@/api';
import {realtimeEvents} from '@/api/realtime/realtimeEvents';
import {WsEventType} from '@/api/realtime/wsEventType';
import {SessionService} from '@/services/session/SessionService';
import {prepareContext} from '@/stores/rootContext';
import {context} from '../context';

const mockRequest = jest.fn();
jest.mock('axios', () => {
  const actual = jest.requireActual('axios');
  return {...actual, create: () => ({request: (options: unknown) => mockRequest(options)})};
});

prepareContext();
const {actions, selectors, store} = context.identity;

const refused = (status: number, data: unknown = {}) =>
  Object.assign(new Error(`Status ${status}`), {isAxiosError: true, response: {status, data}});

/** The error that the completion gets. */
const completed = (run: (done: (error?: unknown) => void) => void) =>
  new Promise(resolve => run(resolve));

beforeEach(() => {
  mockRequest.mockReset();
  actions.signOut();
});

test.each([
  {
    when: 'an e-mail sign-in trims the address and keeps the password',
    run: (done: () => void) => actions.loginUser(' anna@orvel.test ', ' pass ü ', done),
    authorization: `Basic ${Buffer.from('anna@orvel.test: pass ü ').toString('base64')}`,
    method: 'signin:password',
  },
  {
    when: 'a sign-up trims it too, in the header and in the body',
    run: (done: () => void) => actions.signUp(' anna@orvel.test ', ' pass ', done),
    authorization: `Basic ${Buffer.from('anna@orvel.test: pass ').toString('base64')}`,
    body: {email: 'anna@orvel.test', password: ' pass '},
    method: 'signup:password',
  },
  {
    when: 'a stored token stays the session token',
    run: (done: () => void) => actions.auth('stored', done),
    authorization: 'Token token="stored"',
    method: 'signin:token',
    token: 'stored',
  },
  {
    when: 'an outside account brings the word of its system',
    run: (done: () => void) => actions.signInViaOAuth2('google', 'g1', done),
    authorization: 'Google token="g1"',
    method: 'signin:google',
  },
])('$when', async ({run, authorization, body, method, token = 'fresh'}) => {
  mockRequest.mockResolvedValue({
    data: {id: 9, email: 'anna@orvel.test'},
    headers: {'x-token': 'fresh'},
  });
  expect(await completed(run)).toBeUndefined();
  expect(mockRequest.mock.calls[0][0].headers.authorization).toBe(authorization);
  expect(mockRequest.mock.calls[0][0].data).toEqual(body);
  expect(store.getState()).toMatchObject({id: '9', token, authorizationMethod: method});
  expect(api.authHeaders.authorization).toBe(`Token token="${token}"`);
});

test('an unknown outside account is signed up, a known one completes with "Authorized"', async () => {
  const signUp = (done: (error?: unknown) => void) => actions.signUpViaOAuth2('google', 'g1', done);

  mockRequest.mockRejectedValueOnce(refused(401));
  mockRequest.mockRejectedValueOnce(refused(400, {src: 'email'}));
  expect(await completed(signUp)).toMatchObject({status: 400, src: 'email'});
  expect(selectors.userId).toBeUndefined();

  mockRequest.mockRejectedValueOnce(refused(401));
  mockRequest.mockResolvedValueOnce({data: {id: '40'}, headers: {'x-token': 'a'}});
  expect(await completed(signUp)).toBeUndefined();
  expect(mockRequest.mock.lastCall[0]).toMatchObject({method: 'PUT', data: {email: 'google://g1'}});
  expect(store.getState()).toMatchObject({authorizationMethod: 'signup:google'});

  mockRequest.mockResolvedValueOnce({data: {id: '40'}, headers: {'x-token': 'b'}});
  expect(await completed(signUp)).toEqual({message: 'Authorized'});
  expect(store.getState()).toMatchObject({id: '40', token: 'b', authorizationAction: 'signin'});
});

test('a known outside account whose answer names no session fails, and is not made anew', async () => {
  mockRequest.mockResolvedValue({data: {id: '40'}, headers: {}});
  const error = await completed(done => actions.signUpViaOAuth2('google', 'g1', done));
  expect(error).toMatchObject({message: 'The answer names no session'});
  expect(mockRequest).toHaveBeenCalledTimes(1);
});

test.each([{id: '9', token: 'own'}, {}])(
  'a sign-out of %j while a token is tried leaves no token behind',
  async member => {
    actions.actualize(member);
    mockRequest.mockResolvedValue({data: {id: '9'}, headers: {}});
    actions.auth('of-a-link');
    actions.signOut();
    await new Promise(setImmediate);
    expect([store.getState(), api.authHeaders.authorization]).toEqual([{}, undefined]);
  },
);

test('a new password is never kept; an answer after sign-out changes nothing', async () => {
  actions.actualize({id: '9', token: 'old'});
  mockRequest.mockResolvedValue({data: {}, headers: {'x-token': 'new'}});
  await completed(done => actions.patch({email: ' b@orvel.test ', password: 'secret'}, done));
  expect(store.getState()).toEqual({id: '9', email: 'b@orvel.test', token: 'new'});

  actions.patch({email: 'c@orvel.test'});
  actions.signOut();
  await new Promise(setImmediate);
  expect(store.getState()).toEqual({});
});

test('the demo account goes with its own token', async () => {
  actions.initDemoUser({demoUserId: '70', demoUserToken: 'demo'});
  mockRequest.mockRejectedValueOnce(refused(500));
  await completed(done => actions.deleteDemoUser(done));
  expect(selectors.demoUserId).toBe('70');
  mockRequest.mockResolvedValueOnce({data: {}, headers: {}});
  await completed(done => actions.deleteDemoUser(done));
  expect(mockRequest.mock.lastCall[0]).toMatchObject({
    method: 'DELETE',
    headers: {authorization: 'Token token="demo"'},
  });
  expect(selectors.demoUserId).toBeUndefined();
});

test('a suspended member is signed out, unless the account is being deleted', () => {
  const logout = jest.fn(() => EMPTY);
  const session = SessionService.shared();
  session.endWith({logout, deleteAndLogout: jest.fn()});
  session.deleteAndLogout();
  realtimeEvents.emit(WsEventType.UserSuspended, {});
  expect(logout).not.toHaveBeenCalled();
  session.resetManualDeleteRequested();
  realtimeEvents.emit(WsEventType.UserSuspended, {});
  expect(logout).toHaveBeenCalledTimes(1);
});
