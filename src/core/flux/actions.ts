import {guard} from '../guard';

/**
 * Ends an action, or one step of it: the payload goes to the stores, then the error to the
 * caller's completion. An action that fails dispatches an empty or fallback payload with an error.
 */
export type Dispatch<Payload, Failure = unknown> = (payload: Payload, error?: Failure) => void;

/** Called after the stores have handled a payload; once for each dispatch. */
export type Completion<Failure = unknown> = (error?: Failure) => void;

// oxlint-disable-next-line typescript/no-explicit-any -- the creators' own types are inferred from it.
type Creator = (...args: any[]) => (dispatch: Dispatch<any, any>) => unknown;
export type Creators = Record<string, Creator>;

type DispatchOf<C extends Creator> =
  ReturnType<C> extends (dispatch: infer D) => unknown ? D : never;

export type PayloadOf<C extends Creator> =
  DispatchOf<C> extends (payload: infer Payload, ...rest: never[]) => void ? Payload : never;

type FailureOf<C extends Creator> =
  DispatchOf<C> extends (payload: never, error?: infer Failure) => void ? Failure : unknown;

/** An action as callers see it: its own arguments, and a completion if they want one. */
export type BoundAction<Args extends unknown[], Payload, Failure = unknown> = ((
  ...args: [...args: Args, completion?: Completion<Failure>]
) => void) & {handlers: ((payload: Payload) => void)[]};

export type BoundActions<A extends Creators> = {
  readonly [K in keyof A]: BoundAction<Parameters<A[K]>, PayloadOf<A[K]>, FailureOf<A[K]>>;
};

/** Taken when an action starts; tells later whether its result is still wanted. */
type Follow = () => () => boolean;

const bind = (name: string, creator: Creator, follow: Follow) => {
  const handlers: ((payload: unknown) => void)[] = [];
  const action = (...args: unknown[]) => {
    // An action's own arguments are never functions: a last one is the completion.
    const completion = typeof args.at(-1) === 'function' ? (args.pop() as Completion) : undefined;
    const isWanted = follow();
    creator(...args)((payload, error) => {
      if (!isWanted()) {
        return;
      }
      for (const handler of handlers) {
        guard(`Handler of the action "${name}"`, () => handler(payload));
      }
      guard(`Completion of the action "${name}"`, () => completion?.(error));
    });
  };
  return Object.assign(action, {handlers});
};

export const bindActions = <A extends Creators>(creators: A, follow: Follow): BoundActions<A> =>
  Object.fromEntries(
    Object.entries(creators).map(([name, creator]) => [name, bind(name, creator, follow)]),
  ) as unknown as BoundActions<A>;
