import isEqual from 'fast-deep-equal';
import {distinctUntilChanged, map, type Observable} from 'rxjs';
import type {BaseStore} from './BaseStore';

type Select<State, Value> = ((state: State) => Value) & {isByValue?: boolean};

export type Selectors<State, S extends Record<string, Select<State, unknown>>> = {
  readonly [K in keyof S]: ReturnType<S[K]>;
} & {
  readonly [K in keyof S as `${K & string}$`]: Observable<ReturnType<S[K]>>;
};

/** For lists and records that are built anew at each read: repeats are told by their content. */
export const byValue = <State, Value>(select: (state: State) => Value): Select<State, Value> =>
  Object.assign((state: State) => select(state), {isByValue: true});

/**
 * Publishes parts of a store's state: `selectorsOf(store, {notes: state => state.notes})` has the
 * current value as `notes` and a stream of its changes as `notes$`.
 */
export const selectorsOf = <State extends object, S extends Record<string, Select<State, unknown>>>(
  store: BaseStore<State>,
  selects: S,
): Selectors<State, S> => {
  const selectors = {};
  for (const [name, select] of Object.entries(selects)) {
    Object.defineProperty(selectors, name, {
      enumerable: true,
      get: () => select(store.getState()),
    });
    Object.defineProperty(selectors, `${name}$`, {
      enumerable: true,
      value: store
        .rxState()
        .pipe(map(select), distinctUntilChanged(select.isByValue ? isEqual : undefined)),
    });
  }
  return selectors as Selectors<State, S>;
};
