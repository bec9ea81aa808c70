import {
  catchError,
  EMPTY,
  filter,
  map,
  type Observable,
  type OperatorFunction,
  type Subscription,
} from 'rxjs';
import {logFailure} from './guard';

/** A failure ends the stream and is only logged. Add the result to a subscription that ends. */
export const safeSubscribe = <T>(stream: Observable<T>, next?: (value: T) => void): Subscription =>
  stream.subscribe({next, error: logFailure('A stream has ended')});

/** Drops absent and null values; false, 0 and empty text pass. */
export const unwrap = <T>(): OperatorFunction<T, NonNullable<T>> =>
  filter((value): value is NonNullable<T> => value !== undefined && value !== null);

/** Transforms each value and drops empty results. */
export const compactMap =
  <T, R>(transform: (value: T) => R): OperatorFunction<T, NonNullable<R>> =>
  source =>
    source.pipe(map(transform), unwrap());

/** A failure is noted and ends the stream without a value. */
export const catchErrorJustLog = <T>() =>
  catchError<T, typeof EMPTY>(error => {
    // As text: a failed request's own fields hold the session token.
    // oxlint-disable-next-line no-console -- for whoever looks while developing.
    console.warn(`catchErrorJustLog: uncaught error: ${error}`);
    return EMPTY;
  });
