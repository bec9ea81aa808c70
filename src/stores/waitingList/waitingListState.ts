import {initialPersistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';

export type WaitingListState = {
  /** Route of the screen at which a declined member goes on improving the profile. */
  step: string | null;
  /** The improved profile was sent for a second review. */
  newInfoUploaded: boolean;
  /** How often the member was declined; null until it is known. */
  declinedCount: number | null | undefined;
};

const stored = <T>(key: PersistenceKeys) =>
  initialPersistence.read<T>(PersistenceScopes.WaitingList, key);

export const initialWaitingListState = (): WaitingListState => ({
  step: stored<string>(PersistenceKeys.WaitingListStep) || null,
  newInfoUploaded: stored<boolean>(PersistenceKeys.WaitingListNewInfoUploaded) === true,
  declinedCount: null,
});
