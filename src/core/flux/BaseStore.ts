import {Observable} from 'rxjs';
import {guard} from '../guard';
import type {BoundAction} from './actions';

type Listener<State> = (state: State) => void;

/** Holds the state of one domain and tells its listeners of every change. */
export class BaseStore<State extends object> {
  state: State;
  private readonly listeners = new Set<Listener<State>>();
  private readonly untold: {state: State; listeners: Listener<State>[]}[] = [];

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

  /** A change that a listener makes is told when all have heard of the one before it. */
  replaceState(state: State) {
    this.state = state;
    this.untold.push({state, listeners: [...this.listeners]});
    if (this.untold.length > 1) {
      return;
    }
    for (const change of this.untold) {
      for (const listener of change.listeners) {
        if (this.listeners.has(listener)) {
          guard(`Listener of the store "${this.displayName}"`, () => listener(change.state));
        }
      }
    }
    this.untold.length = 0;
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
      // First, because the subscriber may answer the current state with a change.
      subscriber.add(this.listen(state => subscriber.next(state)));
      subscriber.next(this.state);
    });
  }
}
