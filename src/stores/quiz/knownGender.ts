import {initialPersistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {context} from '../context';

/**
 * While the questionnaire runs, the member's answer counts before the profile: a slow or failed
 * request must not give them screens and texts that are not theirs.
 */
export const knownGender = (ofProfile = context.user.profile.selectors.gender) =>
  initialPersistence.read(PersistenceScopes.RegistrationQuiz, PersistenceKeys.UserGender) ??
  ofProfile;
