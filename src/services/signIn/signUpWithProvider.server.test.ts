import {initializePersistence} from '@/core/persistence';
import type {QuizRoute} from '@/screens/questionnaire/flow/routeTable';
import {QuizFillingHelper} from '@/screens/questionnaire/QuizFillingHelper';
import {context} from '@/stores/context';
import {startStandIn, until} from '../../../test/standIn';
import {FacebookAuth} from './FacebookAuth';
import {signUpWithProvider} from './signUpWithProvider';

const standIn = startStandIn();

beforeAll(() => initializePersistence());
afterEach(() => context.identity.actions.signOut());

test.each([
  {system: 'google', signUp: () => signUpWithProvider('google', 'gina', 'Gina')},
  {
    system: 'facebook',
    signUp: () => FacebookAuth.authorize({token: 'gina', user: {first_name: 'Gina'}}, true),
  },
])('the name that $system tells late leaves a typed one alone', async ({signUp}) => {
  standIn.server.reset();
  const saves = () =>
    standIn.server.log
      .after()
      .filter(({method, path}) => method === 'PATCH' && path.startsWith('/users/'));
  for (const path of ['/users/*', '/ai/users/*/preferences']) {
    standIn.server.rule({method: 'PATCH', path, delayMs: 500, times: 1});
  }
  await signUp();
  // The questionnaire is prepared now, not when the name has been saved.
  await until(() => saves().length > 0);
  expect(saves()[0]?.status).toBeUndefined();

  let shown: QuizRoute = 'NameQuestion';
  const reset = ({routes}: {routes: [{name: QuizRoute}]}) => {
    shown = routes[0].name;
  };
  await QuizFillingHelper.onCompleteQuestion({reset}, shown, 'Gigi');
  expect(shown).toBe('BirthdayQuestion');
  const member = standIn.server.world.member(context.identity.selectors.userId ?? '');
  const companionKnows = () => member.aiPreferences?.name;
  await until(() => companionKnows() === 'Gigi');
  await new Promise(resolve => setTimeout(resolve, 600));
  expect([member.name, context.user.profile.selectors.name, companionKnows()]).toEqual([
    'Gigi',
    'Gigi',
    'Gigi',
  ]);
});
