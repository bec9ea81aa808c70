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
  {
    when: 'a newer attempt that is slower',
    known: true,
    slow: 'GET',
    asked: ['GET', 'GET'],
    wait: 600,
  },
])('$when: the older answer leaves the newer member alone', async ({known, slow, asked, wait}) => {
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
  standIn.server.rule({method: 'GET', path: '/identity', delayMs: wait, times: 1});
  await signInAnna();

  expect(await google).toBe(true);
  expect(requests()).toEqual(asked);
  expect([context.identity.selectors.userId, api.userId]).toEqual(['9', '9']);
});
