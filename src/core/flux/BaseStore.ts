import {Observable} from 'rxjs';
import {guard} from '../guard';
import type {BoundAction} from './actions';

type Listener<State> = (state: State) => void;

/** Holds the state of one domain and tells its listeners of every change. */
export class BaseStore<State extends object> {
  state: State;
  private readonly listeners = new Set<Listener<State>>();

  constructor(
    readonly displayName: string,
    private readonly makeInitialState: () => State,
  ) {
    this.state = makeInitialState();
  }

  getState() {
    return this.state;
  }

  /** Members of `change` replace those of the same name, all others stay. */
  setState(change: Partial<State> | ((state: State) => Partial<State>)) {
    const changed = typeof change === 'function' ? change(this.state) : change;
    if (changed !== this.state) {
      this.replaceState({...this.state, ...changed});
    }
  }

  replaceState(state: State) {
    this.state = state;
    for (const listener of [...this.listeners]) {
      guard(`Listener of the store "${this.displayName}"`, () => listener(state));
    }
  }

  /** Back to the state that the store was made with. */
  recycle() {
    this.replaceState(this.makeInitialState());
  }

  bindAction<Payload>(action: BoundAction<never, Payload>, handler: (payload: Payload) => void) {
    action.handlers.push(handler);
  }

  listen(listener: Listener<State>) {
    this.listeners.add(listener);
    return () => this.unlisten(listener);
  }

  unlisten(listener: Listener<State>) {
    this.listeners.delete(listener);
  }

  /** The current state at once, then every new one, equal ones too. */
  rxState(): Observable<State> {
    return new Observable(subscriber => {
      subscriber.next(this.state);
      return this.listen(state => subscriber.next(state));
    });
  }
}

/** Replaces the whole state, without merging. */
export const resetState = <State extends object>(store: BaseStore<State>, initial: State) =>
  store.replaceState(initial);
