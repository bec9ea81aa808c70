import type {UserEvent} from '@/api/adapters';
import {finished} from '@/core/flux';
import {initializePersistence} from '@/core/persistence';
import {NavigationService} from '@/navigation/NavigationService';
import {context} from '@/stores/context';
import {signIn, signOut} from '../../../test/member';
import {startStandIn} from '../../../test/standIn';
import {goToChatWithSafeModeCheck} from './goToChat';

const standIn = startStandIn();
const navigate = jest.spyOn(NavigationService, 'navigate').mockImplementation();
beforeAll(() => initializePersistence());

beforeEach(async () => {
  // The member is female, so `man` below is the other gender and needs the check. The profile has
  // to be loaded before a test starts, because its gender decides that.
  signIn(standIn.server, standIn.server.control.member({gender: 'fem'}));
  // An answer kept for member 261 from an earlier test would spare the next one its request.
  context.messages.actions.reset();
  await finished(done => context.user.profile.actions.get(done));
  navigate.mockClear();
  standIn.server.log.clear();
});

const likeFrom = (details: object) => ({'user-id': '261', 'user-details': details}) as UserEvent;
const man = {gender: 'mal'};
const requests = () => standIn.server.log.after().filter(({path}) => path.endsWith('/safemode'));

// `asked` counts requests, and `isLeftToChat` is what the chat must receive as
// `shouldMakeSafeModeRequest`: true where a request was due but brought no answer.
test.each([
  {when: 'the other gender', details: man, asked: 1, isLeftToChat: false},
  {when: 'the same gender', details: {gender: 'fem'}, asked: 0, isLeftToChat: false},
  {when: 'an AI companion', details: {...man, isAi: true}, asked: 0, isLeftToChat: false},
  {when: 'a failed request', details: man, rule: {status: 500}, asked: 1, isLeftToChat: true},
  {when: 'a silent server', details: man, rule: {silent: true}, asked: 1, isLeftToChat: true},
])('safe mode before a chat: $when', async ({details, rule, asked, isLeftToChat}) => {
  if (rule) {
    standIn.server.rule({path: '/users/dialogs/*/*/safemode', times: 1, ...rule});
  }
  await goToChatWithSafeModeCheck(likeFrom(details), {isModal: true});
  expect(requests()).toHaveLength(asked);
  expect(navigate.mock.calls).toEqual([
    ['Chat', {id: '261', user: details, isModal: true, shouldMakeSafeModeRequest: isLeftToChat}],
  ]);
});

test('a second tap during the request opens nothing more', async () => {
  // Both calls start before either has ended, so the second finds the first one's request under
  // way and returns at once.
  await Promise.all([1, 2].map(() => goToChatWithSafeModeCheck(likeFrom(man))));
  expect(navigate).toHaveBeenCalledTimes(1);
});

test('no chat opens for a member who has left meanwhile', async () => {
  const opening = goToChatWithSafeModeCheck(likeFrom(man));
  // The call above has already run up to its first wait, so the member it remembers is the one who
  // leaves here.
  signOut();
  await opening;
  expect(navigate).not.toHaveBeenCalled();
});
