import {realtimeEvents} from '@/api/realtime/realtimeEvents';
import {WsEventType} from '@/api/realtime/wsEventType';
import {initializePersistence} from '@/core/persistence';
import {clearPersistence} from '@/services/session/clearPersistence';
import {completed, signIn} from '../../../test/member';
import {startStandIn, until} from '../../../test/standIn';
import {context} from '../context';

const standIn = startStandIn();
beforeAll(() => initializePersistence());

const state = () => context.waitingList.store.getState();
const decide = (...tags: string[]) =>
  realtimeEvents.emit(WsEventType.UserWaitListTagReplaced, {tags});

const enter = (fields = {}) => {
  const me = standIn.server.control.member({gender: 'mal', ...fields});
  signIn(standIn.server, me);
  return me;
};

test('a decision ends the steps taken, a second refusal is counted', async () => {
  const {id} = enter({waitlist: 'in-progress', declinedCount: 1});
  const {actions} = context.waitingList;
  await completed(done => actions.fetchWaitListDeclinedCount(done));
  actions.setStep('InterestsQuestionAfterWL');
  // Neither a tag that is no decision nor an empty list may end the step.
  decide('in-progress');
  decide();
  expect(state()).toMatchObject({step: 'InterestsQuestionAfterWL', declinedCount: 1});

  // The step is gone as soon as the event is handled, whereas the count needs a request of its own
  // and is therefore waited for.
  standIn.server.control.change(id, {declinedCount: 2, waitlist: 'declined'});
  expect(state().step).toBeNull();
  await until(() => state().declinedCount === 2);

  // The count was 2, so the 0 below shows that a failed load overwrites a known number.
  standIn.server.rule({path: `/moderation/${id}/**`, status: 500, times: 1});
  expect(await completed(done => actions.fetchWaitListDeclinedCount(done))).toMatchObject({
    status: 500,
  });
  expect(state().declinedCount).toBe(0);
});

test('an approval ends the steps too, on the device as well', () => {
  const {id} = enter({waitlist: 'declined'});
  context.waitingList.actions.setStep('InterestsQuestionAfterWL');
  standIn.server.control.change(id, {waitlist: 'approved'});
  expect(state().step).toBeNull();
  // The store starts over from what is on the device; a step cleared only in memory would reappear
  // here.
  context.waitingList.store.recycle();
  expect(state().step).toBeNull();
});

test('step and flag outlast a restart, not the member', () => {
  enter();
  const {actions, store} = context.waitingList;
  actions.setStep('WaitingListRepeatStatus');
  actions.setNewInfoUploaded(true);
  const kept = {step: 'WaitingListRepeatStatus', newInfoUploaded: true, declinedCount: null};
  // A reset by itself keeps step and flag. Clearing the persistence is what removes them, both
  // from the running store and for the next start.
  actions.reset();
  expect(state()).toEqual(kept);
  store.recycle();
  expect(state()).toEqual(kept);
  clearPersistence('1');
  const clean = {step: null, newInfoUploaded: false, declinedCount: null};
  expect(state()).toEqual(clean);
  store.recycle();
  expect(state()).toEqual(clean);
});
