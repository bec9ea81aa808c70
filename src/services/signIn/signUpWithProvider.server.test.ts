import {initializePersistence} from '@/core/persistence';
import type {QuizRoute} from '@/screens/questionnaire/flow/routeTable';
import {keepQuizForOwner} from '@/screens/questionnaire/flow/temporaryData';
import {QuizFillingHelper} from '@/screens/questionnaire/QuizFillingHelper';
import {context} from '@/stores/context';
import {startStandIn, until} from '../../../test/standIn';
import {FacebookAuth} from './FacebookAuth';
import {signUpWithProvider} from './signUpWithProvider';

const standIn = startStandIn();

beforeAll(() => initializePersistence());
afterEach(() => context.identity.actions.signOut());

const withGoogle = () => signUpWithProvider('google', 'gina', 'Gina');
const withFacebook = () =>
  FacebookAuth.authorize({token: 'gina', user: {first_name: 'Gina'}}, true);

test.each([
  {system: 'Google', signUp: withGoogle, delay: 500},
  {system: 'Facebook', signUp: withFacebook, delay: 500},
  // Longer than anybody waits.
  {system: 'Google', signUp: withGoogle, delay: 6000},
])(
  'the name that $system tells $delay ms late leaves a typed one alone',
  async ({signUp, delay}) => {
    standIn.server.reset();
    const saves = () =>
      standIn.server.log
        .after()
        .filter(({method, path}) => method === 'PATCH' && path.startsWith('/users/'));
    for (const path of ['/users/*', '/ai/users/*/preferences']) {
      standIn.server.rule({method: 'PATCH', path, delayMs: delay, times: 1});
    }
    await signUp();
    const id = context.identity.selectors.userId ?? '';
    keepQuizForOwner(id);
    // The questionnaire is prepared now, not when the name has been saved.
    await until(() => saves().length > 0);
    expect(saves()[0]?.status).toBeUndefined();

    let shown: QuizRoute = 'NameQuestion';
    const reset = ({routes}: {routes: [{name: QuizRoute}]}) => {
      shown = routes[0].name;
    };
    const pressed = Date.now();
    await QuizFillingHelper.onCompleteQuestion({reset}, shown, 'Gigi');
    expect(Date.now() - pressed).toBeLessThan(5500);
    expect(shown).toBe('BirthdayQuestion');
    const member = standIn.server.world.member(id);
    await new Promise(resolve => setTimeout(resolve, delay));
    await until(() => saves().every(({status}) => status));
    const names = () => [
      member.name,
      member.aiPreferences.name,
      context.user.profile.selectors.name,
    ];
    await until(() => names().every(name => name === 'Gigi'));
  },
);

test('an account whose making was not answered is still new at the next press', async () => {
  standIn.server.reset();
  standIn.server.rule({method: 'PUT', path: '/identity', breakAfter: 0, times: 1});
  await expect(withGoogle()).rejects.toBeDefined();
  await withGoogle();
  await until(() => context.user.profile.selectors.name === 'Gina');
  context.identity.actions.signOut();
  context.user.profile.actions.reset();
  await expect(withGoogle()).rejects.toMatchObject({message: 'Authorized'});
});
