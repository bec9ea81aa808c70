import {Subscription} from 'rxjs';
import {context} from '@/stores/context';
import {completed, signIn} from '../../../test/member';
import {startStandIn, until} from '../../../test/standIn';
import {PopupProvider} from '../popups/PopupProvider';
import {showVerifyPhoto, showVerifyPhotoWithLikes} from '../popups/verifyPhotoPopups';
import {NotificationState} from '../waitingList/notificationState';
import {WaitingListHandlerService} from '../waitingList/WaitingListHandlerService';
import {UserVerificationCheckerService} from './UserVerificationCheckerService';

const standIn = startStandIn();
const gate = UserVerificationCheckerService.shared();
const show = jest.spyOn(PopupProvider, 'showPopup').mockImplementation(() => {});
let subscription: Subscription;

const enter = async (verification: 'required' | 'in-progress', state: NotificationState) => {
  const me = standIn.server.control.member({verification});
  signIn(standIn.server, me);
  context.user.tags.actions.reset();
  WaitingListHandlerService.shared().setNotificationState(state);
  subscription = new Subscription();
  gate.start(subscription);
  // The gate is one shared object, so this also shows that the previous test's teardown has closed
  // it again.
  expect(gate.verificationBlocked).toBe(true);
  const {world} = standIn.server;
  return {
    id: me.id,
    like: (id: string) => world.likes.give(world.member(me.id), world.member(id)),
    loadTag: () => completed(done => context.user.tags.actions.fetchUserVerificationTag(done)),
  };
};

afterEach(() => {
  // Unsubscribing runs the gate's own teardown, which sets it back to blocked for the next test.
  subscription.unsubscribe();
  show.mockClear();
});

test('a member who is let in is asked for the selfie; likes that wait for it come first', async () => {
  const {id, like, loadTag} = await enter('required', NotificationState.NoNeedToNotify);
  await loadTag();
  await until(() => show.mock.calls.length === 1);
  expect(show).toHaveBeenLastCalledWith(showVerifyPhoto, expect.any(Function));

  // Opening the gate first gives the last wait of this test a meaning: only the new check can
  // block it again.
  gate.setVerificationBlocked(false);
  like('101');
  standIn.server.control.change(id, {verification: 'in-progress'});
  standIn.server.control.change(id, {verification: 'required'});
  await until(() => show.mock.calls.length === 2);
  expect(show).toHaveBeenLastCalledWith(showVerifyPhotoWithLikes, expect.any(Function));
  await until(() => gate.verificationBlocked);
});

test('a selfie answers the popup that waits for its turn and the check that waits for the likes', async () => {
  const {loadTag} = await enter('required', NotificationState.NoNeedToNotify);
  await loadTag();
  await until(() => show.mock.calls.length === 1);
  // The second argument is the question a popup is asked at its turn; it reads the gate's present
  // state, so its answer changes below.
  const isWanted = show.mock.calls[0]?.[1];
  expect(isWanted?.()).toBe(true);

  const waitingList = WaitingListHandlerService.shared();
  waitingList.setNotificationState(NotificationState.ShouldNotify);
  // The gate ignores `ShouldNotify`, but the return to `NoNeedToNotify` starts a second check,
  // which is still counting likes when the next line opens the gate.
  waitingList.setNotificationState(NotificationState.NoNeedToNotify);
  gate.setVerificationBlocked(false);
  expect(isWanted?.()).toBe(false);

  // Checks take turns, so the next one's answer says that the slow one has ended.
  const answers: boolean[] = [];
  subscription.add(gate.verificationBlocked$.subscribe(answer => answers.push(answer)));
  standIn.server.control.change(context.identity.selectors.userId ?? '', {
    verification: 'verified',
  });
  await until(() => answers.length >= 2);
  // The first false is the value present on subscribing, the second comes from the verified tag.
  // Had the slow check not been dropped, a true would stand between them.
  expect(answers).toEqual([false, false]);
  expect(show).toHaveBeenCalledTimes(1);
});

test.each([
  {tag: 'required', isBlocked: true},
  {tag: 'in-progress', isBlocked: false},
] as const)('on the waiting list with the tag $tag no popup shows', async ({tag, isBlocked}) => {
  const {loadTag} = await enter(tag, NotificationState.WaitingListBlocked);
  const answers: boolean[] = [];
  subscription.add(gate.verificationBlocked$.subscribe(answer => answers.push(answer)));
  await loadTag();
  // The first answer is the blocked state at the start, the second the check's own: true, true for
  // "required" and true, false for "in-progress".
  await until(() => answers.length === 2);
  expect(answers.at(-1)).toBe(isBlocked);
  expect(show).not.toHaveBeenCalled();
});
