import {LoadState} from '@/api/enumerations';
import {initialPersistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';

/** Texts by id. */
export type Dictionary = Record<string, string>;

type Values = {
  /** Refused in names and free texts. */
  stopWords: string[];
  /** Phrases refused in chats while safe mode is on. */
  dialogStopWords: string[];
  /** Names by lower-case country code. */
  countriesDict: Dictionary;
  interestsDict: Dictionary;
};

export type ConstantName = keyof Values;

export type ConstantsState = Values & {[Name in ConstantName as `${Name}LoadState`]: LoadState};

/** What was loaded before is there at once, and is loaded again. */
export const initialConstantsState = (): ConstantsState => ({
  stopWords: [],
  dialogStopWords: [],
  countriesDict: {},
  interestsDict: {},
  ...initialPersistence.read(PersistenceScopes.Constants, PersistenceKeys.Constants),
  stopWordsLoadState: LoadState.Initial,
  dialogStopWordsLoadState: LoadState.Initial,
  countriesDictLoadState: LoadState.Initial,
  interestsDictLoadState: LoadState.Initial,
});
