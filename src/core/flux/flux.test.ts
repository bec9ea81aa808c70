/*
 * Checks the way from an action through the store to listeners, selectors and completions, and how
 * a Flux picks pairs and drops late work. Pairs are kept for good, so tests on the shared Flux use
 * a key or a spec of their own. Tests that change the member make a new Flux, which leaves the
 * shared one alone.
 */
import {take, toArray} from 'rxjs';
import {realtimeEvents} from '@/api/realtime/realtimeEvents';
import {WsEventType} from '@/api/realtime/wsEventType';
import {type Dispatch, defineModel, Flux, selectorsOf} from './index';

type Notes = {notes: string[]; isLoading: boolean};

const NotesModel = defineModel({
  name: 'notes',
  isPerMember: true,
  state: (): Notes => ({notes: ['first'], isLoading: true}),
  actions: () => ({
    // An empty text plays a failed load: the payload is undefined, and the store only clears
    // `isLoading`.
    load: (text: string) => (dispatch: Dispatch<string | undefined, string>) =>
      text ? dispatch(text) : dispatch(undefined, 'failed'),
  }),
  on: {
    load: (state, text) => (text ? {notes: [...state.notes, text]} : {isLoading: false}),
  },
  events: {[WsEventType.CoinsChanged]: (_state, {balance}) => ({notes: [String(balance)]})},
});

test('a change merges into the state before the caller hears of it', () => {
  const {store, actions} = Flux.shared().get(NotesModel, 'merging');
  const heard: unknown[] = [];
  // The store is read inside the completion, so the count of 2 shows that the handlers ran first.
  actions.load('second', error => heard.push(error, store.getState().notes.length));
  actions.load('', error => heard.push(error, store.getState().isLoading));
  expect(heard).toEqual([undefined, 2, 'failed', false]);
  expect(store.getState().notes).toEqual(['first', 'second']);
});

test('a listener that throws stops neither the others nor the completion', () => {
  const {store, actions} = Flux.shared().get(NotesModel, 'throwing');
  const report = jest.spyOn(console, 'error').mockImplementation();
  const heard = jest.fn();
  // Added first and therefore called first, so that `heard` comes after the fault.
  const stop = store.listen(() => {
    throw new Error('broken');
  });
  store.listen(heard);
  actions.load('second', heard);
  // One call is as a listener, the other as the completion.
  expect(heard).toHaveBeenCalledTimes(2);
  expect(report).toHaveBeenCalledTimes(1);
  report.mockRestore();
  // The pair also listens to the server's events, so a later event would set off the broken
  // listener again.
  stop();
});

test('no key, "default" and the own id are one pair, whoever is signed in', () => {
  const flux = new Flux();
  flux.setMember('7');
  const own = flux.get(NotesModel);
  expect(flux.get(NotesModel, 'default')).toBe(own);
  expect(flux.get(NotesModel, '7')).toBe(own);
  // The pair without a key passes to the new member: '8' now finds it, while '7' is a foreign id
  // and gets a pair under its own key.
  flux.setMember('8');
  expect(flux.get(NotesModel, '8')).toBe(own);
  expect(flux.get(NotesModel, '7')).not.toBe(own);
});

test('selectors publish the current value and then only changes', done => {
  const {store, actions} = Flux.shared().get(NotesModel, 'selecting');
  const selectors = selectorsOf(store, {count: state => state.notes.length});
  selectors.count$.pipe(take(2), toArray()).subscribe(counts => {
    expect(counts).toEqual([1, 2]);
    expect(selectors.count).toBe(2);
    done();
  });
  // This changes `isLoading` but leaves the count at 1, so no second 1 may be published.
  actions.load('');
  actions.load('second');
});

test('a reset starts anew, without what was added meanwhile, unless the model keeps something', () => {
  const {store, actions} = Flux.shared().get(NotesModel, 'resetting');
  // `added` is unknown to the initial state. A reset that merged in place of replacing would leave
  // it behind.
  store.setState({notes: [], added: true} as Partial<Notes>);
  actions.reset();
  expect(store.getState()).toEqual({notes: ['first'], isLoading: true});

  // Pairs are looked up by the spec object, so the spread makes a new one. With a `reset` of its
  // own the store is not recycled, and the kept notes survive.
  const keeping = Flux.shared().get({...NotesModel, on: {reset: () => ({isLoading: false})}});
  keeping.store.setState({notes: ['kept']});
  keeping.actions.reset();
  expect(keeping.store.getState()).toEqual({notes: ['kept'], isLoading: false});
});

test('what the server sends by itself reaches the store', () => {
  // Making the pair is what adds its listener for the event, so this has to come before the emit.
  const {store} = Flux.shared().get(NotesModel, 'realtime');
  realtimeEvents.emit(WsEventType.CoinsChanged, {balance: 3});
  expect(store.getState()).toEqual({notes: ['3'], isLoading: true});
});

test('what is dispatched after another member has signed in is dropped', () => {
  const flux = new Flux();
  // Holds the answers back until both members' actions have started.
  const answers: (() => void)[] = [];
  const {store, actions} = flux.get(
    defineModel({
      name: 'late notes',
      state: (): Notes => ({notes: [], isLoading: false}),
      actions: () => ({
        load: (text: string) => (dispatch: Dispatch<string>) => answers.push(() => dispatch(text)),
      }),
      on: {load: (state, text) => ({notes: [...state.notes, text]})},
    }),
  );
  const completed = jest.fn();
  flux.setMember('7');
  actions.load('of 7', completed);
  flux.setMember('8');
  actions.load('of 8', completed);
  answers.forEach(answer => answer());
  expect(store.getState().notes).toEqual(['of 8']);
  // A dropped action calls neither its handlers nor its completion; the one call is for 'of 8'.
  expect(completed).toHaveBeenCalledTimes(1);
});

test('all listeners hear the changes in their order when one of them changes the store', () => {
  const {store, actions} = Flux.shared().get(NotesModel, 'ordering');
  const heard: (string | undefined)[] = [];
  // The store queues this nested change until the second listener has heard 'second'; told at
  // once, it would be heard as 'third', 'second'. The check for 2 notes keeps it from loading
  // again.
  store.listen(({notes}) => notes.length === 2 && actions.load('third'));
  store.listen(({notes}) => heard.push(notes.at(-1)));
  actions.load('second');
  expect(heard).toEqual(['second', 'third']);
});

test.each([
  {members: [undefined, '7'], isWanted: true},
  {members: [undefined, '7', undefined], isWanted: false},
  {members: [undefined, '7', '8'], isWanted: false},
  {members: ['7', undefined, '7'], isWanted: false},
])('work begun for the first of $members is wanted: $isWanted', ({members, isWanted}) => {
  const flux = new Flux();
  flux.setMember(members[0]);
  const follows = flux.followMember();
  // Setting the first id again changes nothing. In the last row the count of departures goes from
  // 0 to 1 when '7' leaves and stays there when they return, so the work remains unwanted.
  members.forEach(id => flux.setMember(id));
  expect(follows()).toBe(isWanted);
});
