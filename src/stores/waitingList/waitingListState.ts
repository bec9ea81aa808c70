import {
  initialPersistence,
  type KeyIn,
  PersistenceKeys,
  PersistenceScopes,
} from '@/core/persistence';

export type WaitingListState = {
  /** Route of the screen at which a declined member goes on improving the profile. */
  step: string | null;
  /** The improved profile was sent for a second review. */
  newInfoUploaded: boolean;
  /** How often the member was declined; null until it is known. */
  declinedCount: number | null | undefined;
};

const stored = <Key extends KeyIn<'waiting-list'>>(key: Key) =>
  initialPersistence.read(PersistenceScopes.WaitingList, key);

export const initialWaitingListState = (): WaitingListState => ({
  step: stored(PersistenceKeys.WaitingListStep) || null,
  newInfoUploaded: stored(PersistenceKeys.WaitingListNewInfoUploaded) === true,
  declinedCount: null,
});
