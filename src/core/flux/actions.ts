import type {Observable, Subscription} from 'rxjs';
import {guard, logFailure} from '../guard';
import {type Ending, endingOf, type Wait} from './finished';
import type {EarlyChanges, WatchLoad} from './newerChanges';

/** Each way through an action must end it, or whoever waits with `finished` waits for good. */
export type Dispatch<Payload, Failure = unknown> = {
  /**
   * Ends the action: the payload goes to the stores, then the error to the caller's completion. An
   * action that fails dispatches an empty or fallback payload with an error.
   */
  (payload: Payload, error?: Failure): void;
  /** The same for a step before the end, such as "is loading". */
  progress(payload: Payload, report?: Failure): void;
  /**
   * Shows a change that the server has yet to hear of. Until the action ends, the change counts as
   * newer than all that the store's loads bring.
   */
  early(payload: Payload): void;
  /** The same for a good end of which the completion gets a report in the error's place. */
  success(payload: Payload, report: Failure): void;
  /** The same for a failure that only the payload tells: the completion gets no error. */
  failure(payload: Payload, error: unknown): void;
  /** An end with nothing for stores or completion: all is done already, or nothing can be. */
  end(as: 'done' | 'dropped'): void;
};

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

/** Whose work an action is. */
type Owner = {
  /** Called when an action starts; the result tells later whether it is still wanted. */
  followMember: () => () => boolean;
  memberChanges: Observable<void>;
};

/** How the actions of one store keep its older answers from its newer changes. */
type Order = {
  earlyChanges: EarlyChanges;
  /** Of the actions that load something, by their names. */
  loads: Record<string, WatchLoad>;
};

/** A load that is overtaken each time is delivered in the end: somebody may wait for it. */
const MOST_REPEATS = 3;

const bind = (name: string, creator: Creator, owner: Owner, {earlyChanges, loads}: Order) => {
  const handlers: ((payload: unknown) => void)[] = [];
  const action = (...args: unknown[]) => {
    // An action's own arguments are never functions: a last one is the completion.
    const completion = typeof args.at(-1) === 'function' ? (args.pop() as Wait) : undefined;
    const onEnd = completion?.onEnd;
    const isWanted = owner.followMember();
    let watch: Subscription | undefined;
    /** For an end that somebody waits for: it comes with the member's leaving, whatever the server does. */
    const endWithMember = () => {
      watch ??= owner.memberChanges.subscribe(() => isWanted() || end({as: 'dropped'}));
    };
    let endEarlyChange: (() => void) | undefined;
    /** First the watch, because stores may change the member; a promise is heard of after them. */
    const end = (ending: Ending, tellStores?: () => void) => {
      watch?.unsubscribe();
      onEnd?.(ending);
      tellStores?.();
      endEarlyChange?.();
    };

    if (onEnd) {
      endWithMember();
    }

    const run = (repeats: number) => {
      const isOvertaken = repeats < MOST_REPEATS ? loads[name]?.(args) : undefined;
      /** All have heard already that it is loading. */
      let isQuiet = repeats > 0;

      const deliver = (payload: unknown, report: unknown, ending?: Ending) => {
        if (!isWanted()) {
          return end({as: 'dropped'});
        }
        if (ending?.as === 'done' && isOvertaken?.(payload)) {
          return earlyChanges.whenAnswered(() =>
            isWanted() ? run(repeats + 1) : end({as: 'dropped'}),
          );
        }
        if (isQuiet && !ending) {
          return;
        }
        isQuiet = false;
        const tellStores = () => {
          for (const handler of handlers) {
            guard(`Handler of the action "${name}"`, () => handler(payload));
          }
        };
        if (ending) {
          end(ending, tellStores);
        } else {
          tellStores();
        }
        if (!onEnd) {
          guard(`Completion of the action "${name}"`, () => completion?.(report));
        }
      };
      const dispatch: Dispatch<unknown> = (payload, error) =>
        deliver(payload, error, endingOf(error));
      dispatch.progress = (payload, report) => deliver(payload, report);
      dispatch.early = payload => {
        endEarlyChange ??= earlyChanges.begin();
        endWithMember();
        deliver(payload, undefined);
      };
      dispatch.success = (payload, report) => deliver(payload, report, {as: 'done'});
      dispatch.failure = (payload, error) => deliver(payload, undefined, {as: 'failed', error});
      dispatch.end = as => end({as});

      const work = creator(...args)(dispatch);
      if (work instanceof Promise) {
        work.catch(error => {
          logFailure(`The action "${name}"`)(error);
          end({as: 'failed', error});
        });
      }
    };
    run(0);
  };
  return Object.assign(action, {handlers});
};

export const bindActions = <A extends Creators>(
  creators: A,
  owner: Owner,
  order: Order,
): BoundActions<A> =>
  Object.fromEntries(
    Object.entries(creators).map(([name, creator]) => [name, bind(name, creator, owner, order)]),
  ) as unknown as BoundActions<A>;
