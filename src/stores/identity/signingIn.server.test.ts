import {api} from '@/api';
import {isDropped} from '@/core/dropped';
import {finished} from '@/core/flux';
import {context} from '@/stores/context';
import {startStandIn} from '../../../test/standIn';

const standIn = startStandIn();

const signInAnna = () =>
  finished(done => context.identity.actions.loginUser('anna@orvel.test', 'orvel-local', done));

test.each([
  {when: 'a known account', known: true, slow: 'GET', asked: ['GET', 'GET']},
  {when: 'the refusal of an unknown one', known: false, slow: 'GET', asked: ['GET', 'GET']},
  {when: 'an account that is made late', known: false, slow: 'PUT', asked: ['GET', 'PUT', 'GET']},
])('$when leaves whoever has signed in meanwhile alone', async ({known, slow, asked}) => {
  standIn.server.reset();
  context.identity.actions.signOut();
  const {signUpViaOAuth2} = context.identity.actions;
  if (known) {
    await finished(done => signUpViaOAuth2('google', 'gina', done));
    context.identity.actions.signOut();
  }
  standIn.server.log.clear();
  standIn.server.rule({method: slow, path: '/identity', delayMs: 300, times: 1});
  const google = finished(done => signUpViaOAuth2('google', 'gina', done)).catch(isDropped);
  const requests = () => standIn.server.log.after().map(({method}) => method);
  while (requests().at(-1) !== slow) {
    await new Promise(resolve => setTimeout(resolve, 5));
  }
  await signInAnna();

  expect(await google).toBe(true);
  expect(requests()).toEqual(asked);
  expect([context.identity.selectors.userId, api.userId]).toEqual(['9', '9']);
});
