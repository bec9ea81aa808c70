import {FilterLocation, GenderIdentityPreferences} from '@/api/enumerations';
import type {ServerPreferences} from '@/api/records';
import type {SearchFilters} from '@/stores/filters/filtersState';
import {
  AGE_DIFF_5,
  AGE_DIFF_10,
  MAX_DISTANCE,
  MAX_HEIGHT,
  MIN_AGE,
  MIN_HEIGHT,
} from '@/stores/filters/limits';

type Member = {
  age?: number;
  preferences: ServerPreferences;
  isLocationEnabled: boolean;
  isSubscriber: boolean;
};

/** The filters of a member who has never set any, from their answers to the questionnaire. */
export const defaultFilters = ({
  age: knownAge,
  preferences,
  isLocationEnabled,
  isSubscriber,
}: Member): SearchFilters => {
  const age = knownAge || MIN_AGE;
  const identity = preferences['gender-identity'];
  const younger = identity === GenderIdentityPreferences.Woman ? AGE_DIFF_5 : AGE_DIFF_10;
  const older = identity === GenderIdentityPreferences.Man ? AGE_DIFF_5 : AGE_DIFF_10;
  const lookingFor = preferences['looking-for'] ?? [];
  const relationship = preferences['relationship-preference'];
  return {
    'looking-for': lookingFor,
    'looking-for-for-search': lookingFor,
    'relationship-preference': relationship ? [relationship] : [],
    'relationship-goals': [],
    age: {min: Math.max(age - younger, MIN_AGE), max: age + older},
    height: {min: MIN_HEIGHT, max: MAX_HEIGHT},
    virtualLocation: isLocationEnabled ? FilterLocation.Current : FilterLocation.Virtual,
    'recently-online': isSubscriber,
    maxDistance: MAX_DISTANCE,
  };
};
