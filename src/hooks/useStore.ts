import {useCallback, useState, useSyncExternalStore} from 'react';

/** What `useStore` needs of a store. */
export type Readable<State> = {
  getState(): State;
  listen(listener: () => void): () => void;
};

const isPlain = (value: unknown): value is Record<string, unknown> =>
  Array.isArray(value) || (Boolean(value) && Object.getPrototypeOf(value) === Object.prototype);

const hasSameMembers = (a: unknown, b: unknown) => {
  if (!isPlain(a) || !isPlain(b) || Array.isArray(a) !== Array.isArray(b)) {
    return false;
  }
  const keys = Object.keys(a);
  return (
    keys.length === Object.keys(b).length &&
    keys.every(key => key in b && Object.is(a[key], b[key]))
  );
};

/** React draws whenever it reads another object, so the last one is kept while it says the same. */
const createSelection = <State, Value>() => {
  let last: {state: State; select: unknown; value: Value} | undefined;
  return (state: State, select: (state: State) => Value) => {
    if (!last || last.state !== state || last.select !== select) {
      const value = select(state);
      const kept =
        last && last.value !== value && hasSameMembers(last.value, value) ? last : {value};
      last = {state, select, value: kept.value};
    }
    return last.value;
  };
};

/**
 * A part of a store's state: `useStore(context.users.store, state => state.users[id])`. It is
 * selected while drawing, so it always belongs to the present props, and the component draws again
 * only when that part changes. `select` may build a record or list: its members are compared.
 */
export function useStore<State>(store: Readable<State>): State;
export function useStore<State, Value>(
  store: Readable<State>,
  select: (state: State) => Value,
): Value;
export function useStore<State, Value>(store: Readable<State>, select?: (state: State) => Value) {
  const [selected] = useState(createSelection<State, Value>);
  const subscribe = useCallback((onChange: () => void) => store.listen(onChange), [store]);
  return useSyncExternalStore(subscribe, () =>
    select ? selected(store.getState(), select) : store.getState(),
  );
}
