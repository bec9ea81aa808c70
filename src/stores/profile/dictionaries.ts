import {
  GenderIdentityPreferences,
  LookingForPreferences,
  RelationshipGoalsPreferences,
} from '@/api/enumerations';
import type {ServerAnswer} from '@/api/records';
import {
  DESIRES,
  GENDER_IDENTITIES,
  RELATIONSHIP_GOALS,
  RELATIONSHIP_PREFERENCES,
  SEXUAL_IDENTITIES,
  SEXUAL_ORIENTATIONS,
} from '../quiz/vocabulary';

type Dictionary = Record<string, string>;

const textsOf = (options: ServerAnswer[]): Dictionary =>
  Object.fromEntries(options.map(({id, text}) => [id, text]));

export const genderDict: Dictionary = {mal: 'Male', fem: 'Female'};

export const genderIdentityDict = textsOf(GENDER_IDENTITIES);

/** With a gender behind the id, for the orientation that each gender words differently. */
export const sexualOrientationDict: Dictionary = {
  ...textsOf(SEXUAL_ORIENTATIONS),
  'gay-lesbian-mal': 'Gay',
  'gay-lesbian-fem': 'Lesbian',
};

export const sexualIdentityDict = textsOf(SEXUAL_IDENTITIES);

export const relationshipPreferenceDict = textsOf(RELATIONSHIP_PREFERENCES);

export const relationshipGoalsDict: Dictionary = {
  ...textsOf(RELATIONSHIP_GOALS),
  'long-term': 'Long-term relationship',
  'future-marriage': 'Future marriage',
};

export const relationshipGoalsDictWhiteListing: Dictionary = {
  ...relationshipGoalsDict,
  'short-term': 'Short-term Relationship',
};

/** Values of the partner filter; a member's own flag is looked up by its text form. */
export const FilterPartner = {true: 'true', false: 'false'} as const;
export type FilterPartner = (typeof FilterPartner)[keyof typeof FilterPartner];

export const partnerDict: Dictionary = {
  [FilterPartner.true]: 'With Partner',
  [FilterPartner.false]: 'Single',
};

export const desiresDict = textsOf(DESIRES);

export const lookingForDict: Dictionary = {
  woman: 'Woman',
  man: 'Man',
  'non-binary': 'Non-binary',
  'woman-man': 'Woman + Man',
  'woman-woman': 'Woman + Woman',
  'man-man': 'Man + Man',
};

export const allLookingForValues = Object.values(LookingForPreferences);

export const allLookingForFilters: string[] = [
  ...new Set<string>([...allLookingForValues, ...Object.values(GenderIdentityPreferences)]),
];

/** In white-listing mode nobody looks for a couple. */
export const allLookingForFiltersWhiteListing = Object.values(GenderIdentityPreferences);

export const excludedLookingForOptions: string[] = [
  LookingForPreferences.WomanMan,
  LookingForPreferences.WomanWoman,
  LookingForPreferences.ManMan,
];

export const allRelationshipGoalsValues = Object.values(RelationshipGoalsPreferences);

/** Texts in the order of the ids; what the dictionary lacks is left out. */
export const getDictionaryValues = (ids: readonly string[] | null | undefined, texts: Dictionary) =>
  (ids ?? []).flatMap(id => texts[id] || []);

/** Desires that members have added themselves carry their own text. */
export const getDesireText = (id: string) => desiresDict[id] ?? id.replace('-custom', '');
