import {showSomethingWentWrongAlert} from '@/components/alerts';
import {finished} from '@/core/flux';
import {initializePersistence} from '@/core/persistence';
import {saveAnswer, unsavedAnswers} from '@/screens/questionnaire/flow/unsavedAnswers';
import {context} from '@/stores/context';
import {signIn} from '../../../test/member';
import {startStandIn, until} from '../../../test/standIn';
import {saveAIConsent} from './aiUsers/saveAIConsent';
import {saveInterests, savePreferences, saveWithCompanion} from './edit/saveProfile';

jest.mock('@/components/alerts');

const standIn = startStandIn();
beforeAll(() => initializePersistence());
beforeEach(() => jest.mocked(showSomethingWentWrongAlert).mockClear());

const newMember = async (tags: string[] = []) => {
  const {server} = standIn;
  const id = signIn(server, server.control.member({tags}));
  await finished(done => context.user.tags.actions.fetchUserTags({reload: true}, done));
  server.log.clear();
  return id;
};

const requests = (id: string) =>
  standIn.server.log.after().map(({method, path}) => `${method} ${path.replace(id, 'me')}`);

describe('the consent to AI messages', () => {
  const ASK = 'POST /dialogs/messages/me/ai/available';
  const GIVE = 'DELETE /users/me/tags/ai.disabled';

  test.each([
    {when: 'first asks for companions', held: [], sent: [ASK, GIVE], tags: ['ai.available']},
    {when: 'asks only once', held: ['ai.available'], sent: [GIVE], tags: ['ai.available']},
    {when: 'counts when asking fails', held: [], fails: true, sent: [ASK, GIVE], tags: []},
  ])('$when', async ({held, fails, sent, tags}) => {
    const id = await newMember(['ai.disabled', ...held]);
    const log = jest.spyOn(console, 'error').mockImplementation();
    if (fails) {
      standIn.server.rule({path: '/dialogs/messages/*/ai/available', status: 500, times: 1});
    }
    await saveAIConsent(id, true);
    log.mockRestore();
    expect(requests(id)).toEqual(sent);
    expect(context.user.tags.selectors.tags).toEqual(tags);
  });

  test('is not given in the name of the next member', async () => {
    const id = await newMember(['ai.disabled']);
    standIn.server.rule({path: '/dialogs/messages/*/ai/available', delayMs: 300, times: 1});
    const saving = saveAIConsent(id, true);
    await until(() => requests(id).includes(ASK));
    await newMember(['ai.disabled']);
    await saving;
    expect(context.user.tags.selectors.tags).toEqual(['ai.disabled']);
  });
});

test.each([
  {what: 'name', save: () => saveWithCompanion({name: 'Mia'}), path: '/users/*'},
  {
    what: 'preference',
    save: () => savePreferences({partner: true}),
    path: '/orvel/users/*/preferences',
  },
  {what: 'list of interests', save: () => saveInterests(['yoga-fan']), path: '/users/*/interests'},
])('a refused $what is told', async ({save, path}) => {
  await newMember();
  standIn.server.rule({path, status: 500, times: 1});
  save();
  await until(() => jest.mocked(showSomethingWentWrongAlert).mock.calls.length > 0);
  expect(showSomethingWentWrongAlert).toHaveBeenCalledTimes(1);
});

test('an edit replaces what the questionnaire could not save, and only that', async () => {
  await newMember();
  standIn.server.rule({path: '/orvel/users/*/preferences', status: 500, times: 1});
  saveAnswer('preferences', {partner: false, desires: ['fun']});
  await until(() => standIn.server.log.after().some(({status}) => status === 500));

  savePreferences({partner: true});
  await until(() => context.user.preferences.selectors.preferences.partner === true);
  expect(unsavedAnswers().preferences).toEqual({desires: ['fun']});
});
