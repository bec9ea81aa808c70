import {type ApiError, axiosErrorAdapter} from '@/api';
import type {Dispatch} from '@/core/flux';
import {getUserId} from '../identity/getUserId';

type Resource<Preferences> = {
  get: () => Promise<{data: Preferences}>;
  patch: (change: Preferences) => Promise<unknown>;
};

/** A preference record of the server: read whole, changed in parts. */
export const createPreferenceActions =
  <Preferences extends object>(resourceOf: (id: string) => Resource<Preferences>) =>
  (key?: string) => ({
    get: () => (dispatch: Dispatch<Preferences | undefined, ApiError>) => {
      resourceOf(getUserId(key))
        .get()
        .then(
          ({data}) => dispatch(data),
          error => dispatch(undefined, axiosErrorAdapter(error)),
        );
    },
    patch: (change: Preferences) => (dispatch: Dispatch<Preferences | undefined, ApiError>) => {
      resourceOf(getUserId(key))
        .patch(change)
        .then(
          () => dispatch(change),
          error => dispatch(undefined, axiosErrorAdapter(error)),
        );
    },
    reset: () => (dispatch: Dispatch<void>) => dispatch(),
  });

/** Keys that the change lacks stay. */
export const withPreferences = <Preferences extends object>(
  state: Preferences,
  change: Preferences | undefined,
): Partial<Preferences> => change ?? state;
