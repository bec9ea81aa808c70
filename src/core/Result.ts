type Success<T> = {isSuccessful: true; value: T; error?: undefined};
type Failure<E> = {isSuccessful: false; value?: undefined; error: E};

/** How something ended that a member can also give up. */
export type Result<T, E = string> = Success<T> | Failure<E>;

export const Result = {
  success: <T>(value: T): Success<T> => ({isSuccessful: true, value}),
  failure: <E>(error: E): Failure<E> => ({isSuccessful: false, error}),
};

/** The failure of a flow that the member gave up. */
export const CANCELED = 'canceled';
