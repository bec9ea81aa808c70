/** Keys of the preference record. */
export const UserPreferences = {
  GenderIdentity: 'gender-identity',
  SexualOrientation: 'sexual-orientation',
  SexualIdentity: 'sexual-identity',
  RelationshipPreference: 'relationship-preference',
  Partner: 'partner',
  Desires: 'desires',
  LookingFor: 'looking-for',
  Relationship: 'desired-relationship',
  RelationshipGoals: 'relationship-goals',
} as const;
/**
 * A union of the values, not of the names: 'looking-for' fits, 'LookingFor' does not. It rests on
 * `as const` above; without that the values would widen and any string would pass.
 */
export type UserPreferences = (typeof UserPreferences)[keyof typeof UserPreferences];

/** Values of "looking-for". */
export const LookingForPreferences = {
  Woman: 'woman',
  Man: 'man',
  NonBinary: 'non-binary',
  WomanMan: 'woman-man',
  WomanWoman: 'woman-woman',
  ManMan: 'man-man',
} as const;
/**
 * A pair is a value of its own with a fixed order: 'woman-man' fits, 'man-woman' fails the type
 * check.
 */
export type LookingForPreferences =
  (typeof LookingForPreferences)[keyof typeof LookingForPreferences];

/** Values of "sexual-orientation". */
export const SexualOrientationPreferences = {
  Straight: 'straight',
  GayLesbian: 'gay-lesbian',
  Bisexual: 'bisexual',
  Queer: 'queer',
  Heteroflexible: 'heteroflexible',
  Homoflexible: 'homoflexible',
  Pansexual: 'pansexual',
  Fluid: 'fluid',
  Questioning: 'questioning',
} as const;
/**
 * 'gay-lesbian' is a single value, so the two cannot be told apart by it.
 */
export type SexualOrientationPreferences =
  (typeof SexualOrientationPreferences)[keyof typeof SexualOrientationPreferences];

/** Values of "gender-identity". */
export const GenderIdentityPreferences = {
  Man: 'man',
  Woman: 'woman',
  NonBinary: 'non-binary',
  Agender: 'agender',
  Androgynous: 'androgynous',
  Bigender: 'bigender',
  GenderFluid: 'gender-fluid',
  GenderNonconforming: 'gender-nonconforming',
  GenderQueer: 'genderqueer',
  GenderQuestioning: 'gender-questioning',
  Intersex: 'intersex',
} as const;
/**
 * The spelling follows no single rule: 'genderqueer' has no hyphen, 'gender-fluid' has one. Take
 * the value from the constant instead of building it from the name. 'man', 'woman' and
 * 'non-binary' are also values of "looking-for", so the compiler does not notice when these are
 * mixed up.
 */
export type GenderIdentityPreferences =
  (typeof GenderIdentityPreferences)[keyof typeof GenderIdentityPreferences];

/** Values of "relationship-preference". */
export const RelationshipPreferencePreferences = {
  Monoamorous: 'monoamorous',
  Polyamorous: 'polyamorous',
  Ambiamorous: 'ambiamorous',
} as const;
/**
 * A new entry in the constant widens this union by itself; there is no second list to keep in
 * step.
 */
export type RelationshipPreferencePreferences =
  (typeof RelationshipPreferencePreferences)[keyof typeof RelationshipPreferencePreferences];

/** Values of "relationship-goals". */
export const RelationshipGoalsPreferences = {
  LongTerm: 'long-term',
  ShortTerm: 'short-term',
  VirtualRomance: 'virtual-romance',
  Friendship: 'friendship',
  FutureMarriage: 'future-marriage',
} as const;
/**
 * These belong to the key 'relationship-goals', not to 'desired-relationship', which
 * UserPreferences names just `Relationship`.
 */
export type RelationshipGoalsPreferences =
  (typeof RelationshipGoalsPreferences)[keyof typeof RelationshipGoalsPreferences];

/** Keys of the AI companion's preference record. */
export const AiUserPreferences = {
  Name: 'name',
  Gender: 'gender',
  Birthday: 'birthday',
  Personality: 'personality',
  Ethnicity: 'ethnicity',
  AiSpeaker: 'aiSpeaker',
} as const;
/**
 * Shares no key with UserPreferences, so the compiler rejects a key of one record where the
 * other's is expected. 'aiSpeaker' is in camel case, unlike the hyphenated keys there.
 */
export type AiUserPreferences = (typeof AiUserPreferences)[keyof typeof AiUserPreferences];
