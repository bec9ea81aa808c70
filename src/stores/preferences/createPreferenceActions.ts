import {getUserId} from '../identity/getUserId';
import {fromRequest} from '../shared/fromRequest';

type Resource<Preferences> = {
  get: () => Promise<{data: Preferences}>;
  patch: (change: Preferences) => Promise<unknown>;
};

/** A preference record of the server: read whole, changed in parts. */
export const createPreferenceActions =
  <Preferences extends object>(resourceOf: (id: string) => Resource<Preferences>) =>
  (key?: string) => ({
    get: () => fromRequest(resourceOf(getUserId(key)).get(), ({data}) => data),
    patch: (change: Preferences) =>
      fromRequest(resourceOf(getUserId(key)).patch(change), () => change),
  });

/** Keys that the change lacks stay. */
export const withPreferences = <Preferences extends object>(
  state: Preferences,
  change: Preferences | undefined,
): Partial<Preferences> => change ?? state;
