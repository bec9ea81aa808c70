/*
 * The address and password service runs here against a patched identity store, an address check
 * that answers from a mock and a config store holding one fallback domain. Each case scripts how
 * the patch ends, subscribes to a stream through `end` and compares the outcome, with failures
 * turned into plain values. The address rules are tested directly, without mocks. The config has
 * to be in place before fallback addresses are asked for, since their stream waits for a domain.
 */
import {firstValueFrom, lastValueFrom} from 'rxjs';
import {api} from '@/api';
import {context} from '@/stores/context';
import {prepareContext} from '@/stores/rootContext';
import {emailIsValid, parseEmail} from './emailAddress';
import {ChangeEmailResult, ChangePasswordResult} from './results';
import {UserCredentials} from './UserCredentials';

prepareContext();
context.config.store.replaceState({endpoints: {'fallback-email-domain': 'orvel.test'} as never});
const credentials = UserCredentials.shared();
const patch = jest.spyOn(context.identity.actions, 'patch');
const check = jest.spyOn(api.electronicmail.addresses, 'get');

const end = (stream: Parameters<typeof lastValueFrom>[0]) =>
  lastValueFrom(stream).catch(error => error);

beforeEach(() => {
  jest.clearAllMocks();
  // Clearing the mocks forgets their calls but keeps their answers, so a refusal scripted by one
  // case has to be overwritten here.
  check.mockResolvedValue({data: {valid: true}} as never);
});

test.each([
  {email: '  ', result: ChangeEmailResult.invalidFormat, patches: 0},
  {email: 'no@real.org', isReal: false, result: ChangeEmailResult.notReal, patches: 0},
  {email: ' new@mail.org ', result: ChangeEmailResult.success},
  {email: 'a@b.org', error: {status: 400, src: 'email'}, result: ChangeEmailResult.alreadyTaken},
  {email: 'a@b.org', error: {status: 400, src: 'token'}, result: {status: 400, src: 'token'}},
])('"$email" ends with $result', async ({email, isReal = true, error, result, patches = 1}) => {
  check.mockResolvedValue({data: {valid: isReal}} as never);
  // Without an error `done` reports success; with one, `changeEmail` either maps it to a result or
  // lets it through.
  patch.mockImplementation((_fields, done) => done?.(error));
  expect(await end(credentials.changeEmail(email))).toEqual(result);
  expect(patch.mock.calls.map(([fields]) => fields)).toEqual(
    Array.from({length: patches}, () => ({email: email.trim()})),
  );
});

test('only a password that was changed is told of', async () => {
  const changes = jest.fn();
  credentials.changePasswordIntent.subscribe(changes);
  // The failed patch rejects before the service reaches `changed.next()`, so subscribers hear
  // nothing.
  patch.mockImplementationOnce((_fields, done) => done?.({status: 500}));
  expect(await end(credentials.changePassword('new one'))).toEqual({status: 500});
  expect(changes).not.toHaveBeenCalled();
  patch.mockImplementationOnce((_fields, done) => done?.());
  expect(await end(credentials.changePassword('new one'))).toBe(ChangePasswordResult.success);
  expect(changes).toHaveBeenCalledTimes(1);
});

test('addresses that were made up are recognised by their system', async () => {
  const email = await firstValueFrom(credentials.generateFallbackEmail('123', 'facebook'));
  expect(email).toBe('fb-123@orvel.test');
  context.identity.actions.actualize({id: '9', email});
  // The id differs from the one in the address on purpose: only the prefix "fb-" and the domain
  // are compared.
  expect(await end(credentials.emailIsFallbackFor('5', 'facebook'))).toBe(true);
  expect(await end(credentials.emailIsFallbackFor('123', 'apple'))).toBe(false);
});

test.each([
  [' First.Last+tag@Mail.org ', true],
  ["o'brien{x}`~@a-b.co", true],
  ['"a @\\" b"@mail.org', false],
  ['"a@\\ b"@mail.org', true],
  ['a@[192.168.000.255]', true],
  ['a@[1.2.3.ipv6:1::2]', true],
  ['a@[1.2.3.256]', false],
  ['a..b@mail.org', false],
  ['.a@mail.org', false],
  ['a@mail', false],
  ['a@-mail.org', false],
  ['a@b@mail.org', false],
])('%s is an address: %s', (text, isValid) => {
  // A bare space inside quotes is refused while one after a backslash passes, and "a..b" fails on
  // the empty atom between its dots.
  expect(emailIsValid(text)).toBe(isValid);
});

test('long texts are judged at once', () => {
  const start = Date.now();
  for (const part of ['a', 'a.', 'a-', '"', '\\"']) {
    emailIsValid(`"${part.repeat(50_000)}`);
    emailIsValid(`a@${part.repeat(50_000)}!`);
  }
  // The limit covers ten calls on texts of up to 100,000 characters, which a backtracking pattern
  // would exceed.
  expect(Date.now() - start).toBeLessThan(500);
});

test('an address in its parts', () => {
  expect(parseEmail('a.b@mail.org')).toEqual({name: 'a.b', domain: 'mail.org'});
  expect(parseEmail('a.b@')).toBeNull();
});
