/*
 * Checks how `finished` settles for the ways in which an action can end, and that a stream made
 * for one member stops when they leave. The `save` action only hands its dispatch to the test,
 * which then plays the answer. The pair and the shared Flux serve all tests, so the member and the
 * state are put back before each.
 */
import {Subject} from 'rxjs';
import {DROPPED} from '../dropped';
import {type Dispatch, defineModel, Flux, finished, untilMemberLeaves} from './index';

type Save = Dispatch<string, string>;

const flux = Flux.shared();
const changeMember = (id?: string) => flux.setMember(id);

/** The test plays the inside of the action. */
let dispatch: Save;
const {store, actions} = flux.get(
  defineModel({
    name: 'note',
    state: () => ({text: ''}),
    actions: () => ({
      save: () => (given: Save) => {
        dispatch = given;
      },
      // The rejected promise is caught where the action is bound, which logs it and ends the
      // action as failed.
      crash: () => async () => {
        throw new Error('broken');
      },
      signOut: () => (signedOut: Dispatch<void>) => signedOut(),
    }),
    on: {save: (_state, text) => ({text})},
    // This handler makes the member leave while `signOut` is still ending. The wait has to be
    // settled before the handlers run, or it would be dropped.
    onCreated: pair => pair.store.bindAction(pair.actions.signOut, () => changeMember()),
  }),
);

/**
 * A settled wait wins the race through its microtasks, a pending one loses to the timer.
 * Rejections become plain values so that the table can compare them.
 */
const outcomeOf = (wait: Promise<void>) =>
  Promise.race([
    wait.then(
      () => 'done',
      error => error,
    ),
    new Promise(resolve => setTimeout(resolve, 0, 'waiting')),
  ]);

beforeEach(() => {
  // Signing out counts as a departure only when somebody was signed in.
  changeMember('7');
  store.recycle();
});

// The payload of a failure reaches the store too, whereas a dropped action leaves the text at
// 'saving'.
test.each<[when: string, act: () => void, outcome: unknown, text: string]>([
  ['an answer', () => dispatch('saved'), 'done', 'saved'],
  ['a failure', () => dispatch('old', 'refused'), 'refused', 'old'],
  ['a success with a report', () => dispatch.success('saved', 'hooray'), 'done', 'saved'],
  ['a failure kept from the completion', () => dispatch.failure('old', 'lost'), 'lost', 'old'],
  ['a further step', () => dispatch.progress('half', 'busy'), 'waiting', 'half'],
  ['nothing to be done', () => dispatch.end('dropped'), DROPPED, 'saving'],
  ['a sign-out with a silent server', () => changeMember(), DROPPED, 'saving'],
  ['a new token of the same member', () => changeMember('7'), 'waiting', 'saving'],
])('the wait after %s', async (_when, act, outcome, text) => {
  const wait = finished(done => actions.save(done));
  // As the error of a completion, this report would reject the wait; a completion with `onEnd` is
  // not called for steps.
  dispatch.progress('saving', 'is loading');
  act();
  expect([await outcomeOf(wait), store.getState().text]).toEqual([outcome, text]);
});

test('a plain completion still hears of every step, with its report', () => {
  const completion = jest.fn();
  actions.save(completion);
  dispatch.progress('saving', 'is loading');
  dispatch.success('saved', 'hooray');
  expect(completion.mock.calls).toEqual([['is loading'], ['hooray']]);
});

test('the action that signs out is itself done', async () => {
  expect(await outcomeOf(finished(done => actions.signOut(done)))).toBe('done');
});

test('a fault inside an action fails the wait and is logged', async () => {
  const report = jest.spyOn(console, 'error').mockImplementation();
  await expect(finished(done => actions.crash(done))).rejects.toThrow('broken');
  expect(report).toHaveBeenCalledTimes(1);
  report.mockRestore();
});

test('a stream begun for a member gives the next one nothing', () => {
  const tags = new Subject<string>();
  const heard: string[] = [];
  tags.pipe(untilMemberLeaves()).subscribe(tag => heard.push(tag));
  tags.next('of 7');
  changeMember('8');
  tags.next('of 8');
  // That nobody observes `tags` any more shows that the stream was unsubscribed, not just
  // filtered.
  expect([heard, tags.observed]).toEqual([['of 7'], false]);
});
