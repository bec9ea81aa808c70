import type {PayloadOfEvent} from '@/api/realtime/realtimeEvents';
import type {WsEventType} from '@/api/realtime/wsEventType';
import type {Creators, PayloadOf} from './actions';
import type {Pair} from './Flux';

/**
 * What makes one domain's store and actions. `on` binds each action to the plain function that
 * works out the next state from its payload. Every model also has the action `reset`.
 */
export type ModelSpec<State extends object, A extends Creators> = {
  name: string;
  /** Keyed by a member's id; no key stands for the signed-in member. */
  isPerMember?: boolean;
  state: (key?: string) => State;
  actions: (key?: string) => A;
  on: {[K in keyof A]?: (state: State, payload: PayloadOf<A[K]>) => Partial<State>} & {
    /** Only for a store that keeps something at `reset`; all others start anew. */
    reset?: (state: State) => Partial<State>;
  };
  /**
   * For each action that loads something, the part of the state that its answer replaces. When that
   * part has changed since the request went out, the load runs again in place of undoing the change.
   * What is built anew at each read is compared by its content.
   */
  loads?: {[K in keyof A]?: (state: State, ...args: Parameters<A[K]>) => unknown};
  /** The same as `on` for what the server sends by itself. */
  events?: {
    [Type in WsEventType]?: (state: State, payload: PayloadOfEvent<Type>) => Partial<State>;
  };
  /** For a store that has to do more than work out its next state. */
  onCreated?: (pair: Pair<State, A>) => void;
};

export const defineModel = <State extends object, A extends Creators>(spec: ModelSpec<State, A>) =>
  spec;
