/*
 * Exercises the saves behind the account screens end to end: the real stores and save functions
 * talk to the server that `startStandIn` provides. A test signs in a fresh member, sets rules for
 * how requests are delayed, refused or left without an answer, then calls the save functions. Most
 * saves are not awaited, so a test waits on the server's log, the stores or the mocked alert
 * before it checks anything. Server, stores and alert mock are shared by the tests, which is why
 * members and mock calls are renewed.
 */
import {act, renderHook, waitFor} from '@testing-library/react-native';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {finished} from '@/core/flux';
import {initializePersistence} from '@/core/persistence';
import {NavigationService} from '@/navigation/NavigationService';
import type {RouteParams} from '@/navigation/routeParams';
import {saveAnswer, unsavedAnswers} from '@/screens/questionnaire/flow/unsavedAnswers';
import {context} from '@/stores/context';
import {signIn} from '../../../test/member';
import {startStandIn, until} from '../../../test/standIn';
import {saveAIConsent} from './aiUsers/saveAIConsent';
import {openTextEditor} from './edit/openTextEditor';
import {saveInterests, savePreferences, saveWithCompanion} from './edit/saveProfile';
import {useSelectParams} from './select/useSelectParams';

jest.mock('@/components/alerts');

const standIn = startStandIn();
beforeAll(() => initializePersistence());
// Tests count the alerts exactly, so calls from an earlier test must not remain.
beforeEach(() => jest.mocked(showSomethingWentWrongAlert).mockClear());

/**
 * Waits for the tags to load before it clears the log, so that `requests` lists what the test
 * causes and not the sign-in. Called a second time within a test, it switches to another member.
 */
const newMember = async (tags = ['customer']) => {
  const {server} = standIn;
  const id = signIn(server, server.control.member({tags}));
  await finished(done => context.user.tags.actions.fetchUserTags({reload: true}, done));
  server.log.clear();
  return id;
};

/**
 * Puts `me` in place of the generated id, so that one expected list fits whichever member was
 * created.
 */
const requests = (id: string) =>
  standIn.server.log.after().map(({method, path}) => `${method} ${path.replace(id, 'me')}`);

describe('the consent to AI messages', () => {
  const ASK = 'POST /dialogs/messages/me/ai/available';
  const GIVE = 'DELETE /users/me/tags/ai.disabled';

  // Each row also starts with `ai.disabled`, which giving consent removes. In the last row the
  // asking gets a 500, yet the DELETE still follows: the member ends with neither tag, hence the
  // empty list.
  test.each([
    {when: 'first asks for companions', held: [], sent: [ASK, GIVE], tags: ['ai.available']},
    {when: 'asks only once', held: ['ai.available'], sent: [GIVE], tags: ['ai.available']},
    {when: 'counts when asking fails', held: [], fails: true, sent: [ASK, GIVE], tags: []},
  ])('$when', async ({held, fails, sent, tags}) => {
    const id = await newMember(['ai.disabled', ...held]);
    // Keeps errors logged during the save out of the test output; it is restored right after the
    // save.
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
    // The delay holds the first of the two requests open, which leaves time to change the member
    // before the second.
    standIn.server.rule({path: '/dialogs/messages/*/ai/available', delayMs: 300, times: 1});
    const saving = saveAIConsent(id, true);
    await until(() => requests(id).includes(ASK));
    // This member holds `ai.disabled` too, so a consent that carried on under the new sign-in
    // would show as a missing tag.
    await newMember(['ai.disabled']);
    await saving;
    expect(context.user.tags.selectors.tags).toEqual(['ai.disabled']);
  });
});

/**
 * One row per kind of save, run by both tables of tests below: `path` is where a rule catches its
 * request, and `shown` tells whether the store holds the new value.
 */
const saves = [
  {
    what: 'name',
    save: () => saveWithCompanion({name: 'Mia'}),
    path: '/users/*',
    shown: () => context.user.profile.selectors.name === 'Mia',
  },
  {
    what: 'preference',
    save: () => savePreferences({partner: true}),
    path: '/orvel/users/*/preferences',
    shown: () => context.user.preferences.selectors.preferences.partner,
  },
  {
    what: 'list of interests',
    save: () => saveInterests(['yoga-fan']),
    path: '/users/*/interests',
    // The value has to be there with nothing pending any more; the value alone does not count as
    // shown.
    shown: () => {
      const {pending, interests} = context.user.interests.store.getState();
      return !pending && interests?.includes('yoga-fan');
    },
  },
];

test.each(saves)('a refused $what is told', async ({save, path}) => {
  await newMember();
  // The rule covers a single request, so a second attempt would get past it. The one alert
  // therefore belongs to the first refusal.
  standIn.server.rule({path, status: 500, times: 1});
  save();
  await until(() => jest.mocked(showSomethingWentWrongAlert).mock.calls.length > 0);
  expect(showSomethingWentWrongAlert).toHaveBeenCalledTimes(1);
});

test.each(saves)(
  'a $what that was saved shows, whether its answer arrives or not',
  async ({save, path, shown}) => {
    // With one lost answer no alert is expected, with two exactly one, and the value shows in both
    // rounds. The mock is not cleared in between, which works because the first round must leave
    // its count at zero.
    for (const lostAnswers of [1, 2]) {
      await newMember();
      // Both rounds save the same value, so one left over in a store would satisfy `shown` before
      // the save had done anything.
      Object.values(context.user).forEach(({actions}) => actions.reset());
      standIn.server.rule({path, breakAfter: 0, times: lostAnswers});
      save();
      await until(shown);
      // The second request tells how it has ended, unless that is not answered either.
      expect(showSomethingWentWrongAlert).toHaveBeenCalledTimes(lostAnswers - 1);
    }
  },
);

test('of two quick changes the newer one wins, though the older one is sent twice', async () => {
  const id = await newMember();
  const {server} = standIn;
  server.rule({method: 'PATCH', path: '/**', delayMs: 150, times: 3});
  server.rule({method: 'PATCH', path: '/**', breakAfter: 0, times: 3});
  saveWithCompanion({name: 'Mia'});
  savePreferences({partner: true});
  saveWithCompanion({name: 'Lea'});
  savePreferences({partner: false});
  // Reading the member earlier could catch a state in which the older values are still being
  // written.
  await until(() => server.log.after().filter(({status}) => status === 200).length === 6);
  const {name, preferences, aiPreferences} = server.world.member(id);
  // `saveWithCompanion` has to bring the name to two places, the member and the AI preferences,
  // and the newer one must win in both.
  expect([name, aiPreferences.name, preferences.partner]).toEqual(['Lea', 'Lea', false]);
  await until(() => context.user.profile.selectors.name === 'Lea');
  await until(() => context.user.preferences.selectors.preferences.partner === false);
  expect(showSomethingWentWrongAlert).not.toHaveBeenCalled();
});

test('an editor that opens before the server has answered begins with the change', async () => {
  const id = await newMember();
  const {server} = standIn;
  const type = 'sexual-identity';
  const answers = ['top', 'switch', 'kinkster'].map(answer => ({id: answer, text: answer}));
  const flags = {isMultipleAnswers: true, canSkip: true, canAddCustom: false};
  // `useSelectParams` finds its question in this store; without it there would be no answers to
  // choose from.
  context.quiz.store.setState({questions: [{id: type, question: '', answers, ...flags}]});
  const open = () => renderHook(() => useSelectParams(type));
  // Plays one visit to the editor: open, tap, save, close. Every visit mounts the hook anew, so
  // earlier taps can reach it only through the saved or still travelling preferences.
  const add = (answer: string) => {
    const {result, unmount} = open();
    act(() => result.current.handleToggle(answer));
    // Needs its own `act`: `updateUser` closes over the selection of its render, so it must be
    // read after the toggle has rendered.
    act(() => result.current.updateUser());
    unmount();
  };
  const path = '/orvel/users/*/preferences';
  // The refusal is meant for the third save, though its rule is set first. As each save sends the
  // whole list, refusing an earlier one would go unnoticed once the third had stored all three.
  server.rule({method: 'PATCH', path, delayMs: 300, status: 500, times: 1});
  server.rule({method: 'PATCH', path, delayMs: 300, times: 2});
  add('top');
  add('switch');
  add('kinkster');
  const {result} = open();
  expect(result.current.selected).toEqual(['top', 'switch', 'kinkster']);
  // The last one is refused.
  await waitFor(() => expect(result.current.selected).toEqual(['top', 'switch']), {timeout: 3000});
  expect(server.world.member(id).preferences[type]).toEqual(['top', 'switch']);
});

test('a name can be taken back before the server has answered', async () => {
  const id = await newMember();
  const {server} = standIn;
  const former = server.world.member(id).name;
  await finished(done => context.user.profile.actions.get(done));
  const navigate = jest.spyOn(NavigationService, 'navigate').mockImplementation();
  // Navigation is mocked, so the editor's parameters are taken from the last call and its
  // `onClose` is run by hand, as if the member had typed the name.
  const edit = (name: string) => {
    openTextEditor('name');
    const [, editor] = navigate.mock.lastCall as unknown as [
      string,
      RouteParams['EditAccountText'],
    ];
    editor.onClose?.(name);
  };
  server.rule({method: 'PATCH', path: '/users/*', delayMs: 200, times: 2});
  edit('Mia');
  // Goes back to the name the server had at the start. Waiting for two answers below proves that
  // this change was sent and not dropped as no change.
  edit(former);
  const answered = () =>
    server.log.after().filter(({path, status}) => path === `/users/${id}` && status === 200);
  await until(() => answered().length === 2);
  navigate.mockRestore();
  expect(server.world.member(id).name).toBe(former);
});

test('a change that waits behind another one ends with its member', async () => {
  const former = await newMember();
  standIn.server.rule({method: 'PATCH', path: `/users/${former}`, silent: true});
  saveWithCompanion({name: 'Mia'});
  saveWithCompanion({name: 'Lea'});
  // The first change must have left before the member changes, so that the second is the one
  // waiting behind it.
  await until(() => requests(former).includes('PATCH /users/me'));
  const id = await newMember();
  saveWithCompanion({name: 'Eve'});
  await until(() => context.user.profile.selectors.name === 'Eve');
  // A left-over "Lea" sent under the new sign-in would make this two requests.
  expect(standIn.server.log.after().filter(({path}) => path === `/users/${id}`)).toHaveLength(1);
  expect(showSomethingWentWrongAlert).not.toHaveBeenCalled();
});

test('an edit replaces what the questionnaire could not save, and only that', async () => {
  await newMember();
  standIn.server.rule({path: '/orvel/users/*/preferences', status: 500, times: 1});
  saveAnswer('preferences', {partner: false, desires: ['fun']});
  // The refusal must be used up by the questionnaire's answer, or it would hit the edit below.
  await until(() => standIn.server.log.after().some(({status}) => status === 500));

  savePreferences({partner: true});
  await until(() => context.user.preferences.selectors.preferences.partner === true);
  // `partner` was saved by the edit and leaves the unsaved answers; `desires` was not part of the
  // edit and stays.
  expect(unsavedAnswers().preferences).toEqual({desires: ['fun']});
});
