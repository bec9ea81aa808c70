import {Subject} from 'rxjs';
import {realtimeEvents} from '@/api/realtime/realtimeEvents';
import type {WsEventType} from '@/api/realtime/wsEventType';
import {singleton} from '../singleton';
import {type BoundActions, bindActions, type Creators, type Dispatch} from './actions';
import {BaseStore} from './BaseStore';
import type {ModelSpec} from './defineModel';
import {EventBus} from './EventBus';
import {EarlyChanges, watchLoad} from './newerChanges';

const commonActions = {reset: () => (dispatch: Dispatch<void>) => dispatch()};

export type Pair<State extends object, A extends Creators> = {
  store: BaseStore<State>;
  actions: BoundActions<A> & BoundActions<typeof commonActions>;
};

type NextState<State> = (state: State, payload: unknown) => Partial<State>;

/** The one registry of stores and actions. It makes each pair once and keeps it for good. */
export class Flux {
  static readonly shared = singleton(() => new Flux());

  readonly bus = new EventBus();
  /** Somebody has come or left. */
  readonly memberChanges = new Subject<void>();
  // oxlint-disable-next-line typescript/no-explicit-any -- each entry has the types of its own spec.
  private readonly pairs = new Map<ModelSpec<any, any>, Map<string, Pair<any, any>>>();
  private memberId?: string;
  /** How many members have left since the start. */
  private departures = 0;

  /** Per-member models need to know whose phone this is; the identity store tells. */
  setMember(id: string | undefined) {
    if (id !== this.memberId) {
      this.departures += this.memberId ? 1 : 0;
      this.memberId = id;
      this.memberChanges.next();
    }
  }

  /**
   * Called when work for a member starts; the result tells whether it may go on. Once that member
   * has left it may not, even if they come back. What begins while nobody is signed in belongs to
   * whoever signs in next. Actions are followed by themselves: what they dispatch too late is
   * dropped. Work of several steps asks before each further request, and before it uses an answer.
   */
  readonly followMember = () => {
    const {departures} = this;
    return () => this.departures === departures;
  };

  /**
   * Of a per-member model no key, "default" and the signed-in member's own id give the same pair,
   * whoever that is at the time of the call.
   */
  get<State extends object, A extends Creators>(
    spec: ModelSpec<State, A>,
    key?: string,
  ): Pair<State, A> {
    const slots = this.pairs.get(spec) ?? new Map<string, Pair<State, A>>();
    this.pairs.set(spec, slots);
    const wanted = key === undefined ? '' : String(key);
    const isOwn = spec.isPerMember && (wanted === 'default' || wanted === this.memberId);
    const slot = isOwn ? '' : wanted;
    const known = slots.get(slot);
    if (known) {
      return known;
    }
    const pair = this.make(spec, slot || undefined);
    slots.set(slot, pair);
    spec.onCreated?.(pair);
    return pair;
  }

  getActions<State extends object, A extends Creators>(spec: ModelSpec<State, A>, key?: string) {
    return this.get(spec, key).actions;
  }

  recycle<State extends object, A extends Creators>(spec: ModelSpec<State, A>, key?: string) {
    this.get(spec, key).store.recycle();
  }

  private make<State extends object, A extends Creators>(spec: ModelSpec<State, A>, key?: string) {
    const store = new BaseStore<State>(key ? `${spec.name}.${key}` : spec.name, () =>
      spec.state(key),
    );
    const earlyChanges = new EarlyChanges();
    const loads = Object.fromEntries(
      Object.entries(spec.loads ?? {}).map(([name, part]) => {
        const read = (...args: unknown[]) => part(store.getState(), ...args);
        const readAfter = (payload: unknown, ...args: unknown[]) => {
          const state = store.getState();
          return part({...state, ...(spec.on[name] as NextState<State>)(state, payload)}, ...args);
        };
        return [name, watchLoad({read, readAfter, earlyChanges})];
      }),
    );
    const actions = bindActions({...commonActions, ...spec.actions(key)}, this, {
      earlyChanges,
      loads,
    }) as Pair<State, A>['actions'];
    if (!spec.on.reset) {
      store.bindAction(actions.reset, () => store.recycle());
    }
    const toHandler = (next: unknown) => (payload: unknown) =>
      store.setState(state => (next as NextState<State>)(state, payload));
    for (const [name, next] of Object.entries(spec.on)) {
      actions[name]?.handlers.push(toHandler(next));
    }
    for (const [type, next] of Object.entries(spec.events ?? {})) {
      realtimeEvents.addListener(type as WsEventType, toHandler(next));
    }
    return {store, actions};
  }
}
