import type {Partner, User} from '@/api/adapters';
import {getDisplayHeight} from '@/core/utilities/heights';
import {
  genderIdentityDict,
  getDictionaryValues,
  relationshipPreferenceDict,
  sexualIdentityDict,
} from '@/stores/profile/dictionaries';
import {formatUserFields, joinParts, orientationText} from '@/stores/profile/formatters';

/** "31 · Bisexual · Single · Woman" */
export const ageLine = (user: Partial<User> = {}) =>
  joinParts([
    formatUserFields({...user, sexualOrientation: user.gender && user['sexual-orientation']}),
    genderIdentityDict[user['gender-identity'] ?? ''],
  ]);

/** The member's identities, the kind of relationship they prefer, and their height. */
export const identityLine = (user: Partial<User> = {}) =>
  joinParts([
    ...getDictionaryValues(user['sexual-identity'], sexualIdentityDict),
    relationshipPreferenceDict[user['relationship-preference'] ?? ''],
    user.height && getDisplayHeight(user.height),
  ]);

/** "31 · Woman, Bisexual"; the age only when both of the others are known. */
export const partnerLine = ({age, gender, genderIdentity, sexualOrientation}: Partial<Partner>) => {
  const identity = genderIdentityDict[genderIdentity ?? ''];
  const orientation = gender && orientationText(sexualOrientation, gender);
  return joinParts([
    identity && orientation && age,
    [identity, orientation].filter(Boolean).join(', '),
  ]);
};
