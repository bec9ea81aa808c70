import type {ApiError} from '@/api';

export type InterestsState = {
  /** Ids; null until they have been loaded. */
  interests: string[] | null | undefined;
  /** A change is being stored. */
  pending: boolean;
  /** What the server has while a change is on its way. */
  prevInterests: string[] | null;
  /** Of the last change that was refused. */
  error?: ApiError;
};

/** One step of a change. `pending` tells whether this or another one is still on its way. */
export type InterestsChange =
  | {pending: true; interests: string[]}
  | {pending: boolean; accepted: string[]}
  | {pending: boolean; error: ApiError};

export const initialInterestsState = (): InterestsState => ({
  interests: null,
  pending: false,
  prevInterests: null,
  error: undefined,
});

/** Of a change that is on its way, a refusal returns to what was loaded last. */
export const withLoadedInterests = (
  state: InterestsState,
  loaded: Pick<InterestsState, 'interests'> | undefined,
): Partial<InterestsState> =>
  loaded && state.pending
    ? {...loaded, prevInterests: loaded.interests ?? null}
    : (loaded ?? state);

/** A change shows at once. When it is refused, the list returns to what the server has. */
export const withInterestsChange = (
  state: InterestsState,
  change: InterestsChange,
): Partial<InterestsState> => {
  if ('interests' in change) {
    return {
      pending: true,
      interests: change.interests,
      prevInterests: state.pending ? state.prevInterests : (state.interests ?? null),
    };
  }
  if (change.pending) {
    return 'accepted' in change ? {prevInterests: change.accepted} : {error: change.error};
  }
  return 'accepted' in change
    ? {pending: false, prevInterests: null}
    : {
        pending: false,
        error: change.error,
        // Null when the list was not loaded before the change: it still is not.
        interests: state.prevInterests,
        prevInterests: null,
      };
};
