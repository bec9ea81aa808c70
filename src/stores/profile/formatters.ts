import {FilterLocation, GenderIdentityPreferences} from '@/api/enumerations';
import {DisplayPlace} from '@/core/theme/displayPlace';
import {kmsToMiles} from '@/core/utilities/distances';
import {strings} from '@/resources/strings';
import {context} from '../context';
import {partnerDict, sexualOrientationDict} from './dictionaries';

type Maybe<T> = T | null | undefined;

/** What short lines tell of a member. Distances are in kilometres, their texts in miles. */
type Fields = {
  age?: Maybe<number>;
  sexualOrientation?: Maybe<string>;
  gender?: Maybe<string>;
  hasPartner?: Maybe<boolean>;
  distance?: Maybe<number>;
};

export const joinParts = (parts: Maybe<string | number>[]) => parts.filter(Boolean).join(' · ');

export const orientationText = (orientation: Maybe<string>, gender: Maybe<string>) =>
  orientation &&
  (sexualOrientationDict[`${orientation}-${gender}`] ?? sexualOrientationDict[orientation]);

const partnerText = (hasPartner: Maybe<boolean>) => partnerDict[String(hasPartner)];

const distanceText = (distance: Maybe<number>) =>
  typeof distance === 'number'
    ? strings.formatString(strings['profile-distance-away'], kmsToMiles(distance))
    : '';

export const formatNameAndAge = (name: Maybe<string>, age: Maybe<number>) =>
  name && age ? `${name}, ${age}` : (name ?? '');

export const formatAgeAndOrientation = (
  age: Maybe<number>,
  orientation: Maybe<string>,
  gender: Maybe<string>,
) => (age && orientation && gender ? joinParts([age, orientationText(orientation, gender)]) : '');

export const formatUserFields = ({age, sexualOrientation, gender, hasPartner}: Fields) =>
  joinParts([age, orientationText(sexualOrientation, gender), partnerText(hasPartner)]);

export const formatVisitorUserFields = ({distance, ...fields}: Fields) =>
  joinParts([
    formatUserFields({
      ...fields,
      sexualOrientation: fields.gender ? fields.sexualOrientation : undefined,
    }),
    distanceText(distance),
  ]);

/** In another city the distance from home means nothing, so the feed does not show it. */
export const formatDistance = (distance: Maybe<number>, place?: DisplayPlace) =>
  place === DisplayPlace.Feed && context.filters.selectors.locationFilter === FilterLocation.Virtual
    ? ''
    : distanceText(distance);

export const formatPartnerAndDistance = (
  distance: Maybe<number>,
  hasPartner: Maybe<boolean>,
  place?: DisplayPlace,
) => joinParts([partnerText(hasPartner), formatDistance(distance, place)]);

const pronouns: Record<string, [subject: string, object: string]> = {
  [GenderIdentityPreferences.Man]: ['he', 'him'],
  [GenderIdentityPreferences.Woman]: ['she', 'her'],
};

export const getUserPronoun = (genderIdentity: Maybe<string>) =>
  pronouns[genderIdentity ?? '']?.[0] ?? 'they';

export const getUserPronounObjective = (genderIdentity: Maybe<string>) =>
  pronouns[genderIdentity ?? '']?.[1] ?? 'them';
