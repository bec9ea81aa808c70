/*
 * Checks that the answer to a load does not undo changes made after its request went out. Each run
 * of `load` adds its dispatch to the list, so the test answers requests by their index and sees a
 * repeated one as a new entry. `vote` shows its change early and stays open until the test ends
 * it.
 */
import {type Dispatch, defineModel, Flux, finished} from './index';

type Posts = Dispatch<string[] | undefined>;

/** The requests that have gone out; the test plays the server. */
const loads: Posts[] = [];
let vote: Posts;

const flux = Flux.shared();
const {store, actions} = flux.get(
  defineModel({
    name: 'posts',
    state: () => ({posts: ['first'], isLoading: false}),
    actions: () => ({
      load: () => (dispatch: Posts) => {
        // A repeated run sends this too, but it is kept quiet, so callers hear it once.
        dispatch.progress(undefined, 'is loading');
        loads.push(dispatch);
      },
      add: (post: string) => (dispatch: Dispatch<string>) => dispatch(post),
      remove: (post: string) => (dispatch: Dispatch<string>) => dispatch(post),
      vote: () => (dispatch: Posts) => {
        dispatch.early(['voted']);
        vote = dispatch;
      },
    }),
    on: {
      load: (_state, posts) => (posts ? {posts, isLoading: false} : {isLoading: true}),
      add: (state, post) => ({posts: [...state.posts, post]}),
      remove: (state, post) => ({posts: state.posts.filter(other => other !== post)}),
      vote: (state, posts) => (posts ? {posts} : state),
    },
    loads: {load: state => state.posts},
  }),
);

const posts = () => store.getState().posts;
const answer = (n: number, ...loaded: string[]) => loads[n]?.(loaded);

beforeEach(() => {
  flux.setMember('7');
  store.recycle();
  loads.length = 0;
});

test('a load that is older than a change runs again; its callers hear of one end', async () => {
  const heard = jest.fn();
  const isFinished = jest.fn();
  actions.load(heard);
  finished(done => actions.load(done)).then(isFinished);
  actions.add('mine');
  // Both requests are older than 'mine', so each answer is put aside and its load runs again: 2
  // requests become 4.
  answer(0, 'first');
  answer(1, 'first');
  expect([loads.length, posts()]).toEqual([4, ['first', 'mine']]);
  // Gives the `then` callback its turn, so that no call means the wait is still open.
  await Promise.resolve();
  expect([heard.mock.calls, isFinished.mock.calls]).toEqual([[['is loading']], []]);

  answer(2, 'first', 'mine', 'theirs');
  // Answer 2 has changed the posts while request 3 was out, but answer 3 brings the same content
  // and is accepted.
  answer(3, 'first', 'mine', 'theirs');
  await Promise.resolve();
  expect(store.getState()).toEqual({posts: ['first', 'mine', 'theirs'], isLoading: false});
  expect([heard.mock.calls, isFinished.mock.calls]).toEqual([[['is loading'], [undefined]], [[]]]);
  expect(loads).toHaveLength(4);
});

test('what was changed and changed back is newer too', () => {
  actions.load();
  actions.add('mine');
  actions.remove('mine');
  // The posts read ['first'] as they did at the request, yet this answer would bring the removed
  // 'mine' back.
  answer(0, 'first', 'mine');
  expect([loads.length, posts()]).toEqual([2, ['first']]);
});

test('no request is repeated for an answer that agrees, nor for a failure, nor without end', () => {
  actions.load();
  actions.load();
  answer(0, 'theirs');
  answer(1, 'theirs');
  expect(loads).toHaveLength(2);

  actions.load();
  actions.add('mine');
  // Only a good end is tested for being overtaken, so a failure is delivered at once.
  loads[2]?.(undefined, 'failed');
  expect([loads.length, posts()]).toEqual([3, ['theirs', 'mine']]);

  actions.load();
  // The list grows while the loop runs. Request 3 is overtaken and repeated as 4, 5 and 6; after
  // three repeats the answer is delivered even though 'change 6' is newer, and the loop ends.
  for (let n = 3; n < loads.length; n += 1) {
    actions.add(`change ${n}`);
    answer(n, `answer ${n}`);
  }
  expect([loads.length, posts()]).toEqual([7, ['answer 6']]);
});

test('a change that shows before the server has it is newer until the server answers', () => {
  actions.vote();
  actions.load();
  // The answer is held while the vote is open; ending the vote sends request 1.
  answer(0, 'first');
  expect([loads.length, posts()]).toEqual([1, ['voted']]);
  vote.end('done');
  answer(1, 'voted', 'theirs');
  expect([loads.length, posts()]).toEqual([2, ['voted', 'theirs']]);

  // Asked for while the vote was under way, answered after it.
  actions.vote();
  actions.load();
  vote.end('done');
  // The vote is over, but this request went out during it and its answer may predate it, so
  // request 3 follows.
  answer(2, 'first');
  expect([loads.length, posts()]).toEqual([4, ['voted']]);

  // A refused vote is taken back by its own action, before anything is asked again.
  actions.vote();
  answer(3, 'first');
  // The stores take the payload before the early change ends, so request 4 starts from ['first'].
  vote(['first'], 'refused');
  answer(4, 'first');
  expect([loads.length, posts()]).toEqual([5, ['first']]);
});

test('a change that the server never answers holds up nobody who comes later', () => {
  actions.vote();
  actions.load();
  answer(0, 'first');
  // The vote is dropped with its member, which ends its early change. The load that waited for it
  // is then unwanted as well and sends no second request.
  flux.setMember('8');
  expect(loads).toHaveLength(1);
  actions.load();
  answer(1, 'theirs');
  expect([loads.length, posts()]).toEqual([2, ['theirs']]);
});
