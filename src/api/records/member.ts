import type {
  GenderIdentityPreferences,
  LookingForPreferences,
  RelationshipGoalsPreferences,
  RelationshipPreferencePreferences,
  SexualOrientationPreferences,
  UserGender,
} from '../enumerations';

/** A date as ISO 8601 text in UTC. */
export type DateText = string;
/** A time span as text: "[days.]hh:mm:ss". */
export type SpanText = string;

export type ServerGender = UserGender;

export type ServerPreferences = {
  'gender-identity'?: GenderIdentityPreferences;
  'sexual-orientation'?: SexualOrientationPreferences;
  'sexual-identity'?: string[];
  'relationship-preference'?: RelationshipPreferencePreferences;
  partner?: boolean;
  'looking-for'?: LookingForPreferences[];
  'relationship-goals'?: RelationshipGoalsPreferences[];
  /** Own answers end in "-custom". */
  desires?: string[];
  'desired-relationship'?: string;
};

/** A photo or video inside a member's record. */
export type ServerMedia = {baseName: string; mediaType: string; tags: string[]};

/** The same in a photo list, which spells the keys in lower case. */
export type ServerFile = {
  basename: string;
  mediatype: string;
  tags: string[];
  created: DateText;
};

export type ServerPartner = {
  userId: string;
  name: string;
  age: number;
  gender: ServerGender;
  genderIdentity?: GenderIdentityPreferences;
  sexualOrientation?: SexualOrientationPreferences;
  media: ServerMedia[];
};

export type ServerMember = {
  id: string;
  name: string;
  gender: ServerGender;
  birthday: DateText;
  isPopular: boolean;
  /** Two letters. */
  country: string;
  city: string;
  state: string;
  /** In centimetres. */
  height: number;
  media: ServerMedia[];
  interests: string[];
  preferences: ServerPreferences;
  lastOnline: DateText;
  isAi: boolean;
  partners?: ServerPartner[];
};

/** The signed-in member's own record. A place is a number, a numeric text or "auto". */
export type ServerOwnMember = ServerMember & {
  latitude?: number | string;
  longitude?: number | string;
  'registration-date': DateText;
};

/** The other member inside an entry of the event feed. */
export type ServerEventMember = ServerMember & {
  isVerified: boolean;
  isSubscriber: boolean;
  isMatch: boolean;
  /** In kilometres. */
  distance?: number;
};

/** A member found by the search. */
export type ServerSearchItem = {
  userId: string;
  name: string;
  age: number;
  gender: ServerGender;
  height: number;
  distance?: number;
  city: string;
  state: string;
  country: string;
  lastOnline: DateText;
  isAi: boolean;
  isPopular: boolean;
  iLiked: boolean;
  attractiveness: number;
  hasPartner?: boolean;
  'gender-identity'?: GenderIdentityPreferences;
  'sexual-orientation'?: SexualOrientationPreferences;
  'sexual-identity'?: string[];
  'relationship-preference'?: RelationshipPreferencePreferences;
  'desired-relationship'?: string;
  interests: string[];
  partners: ServerPartner[];
  media: ServerMedia[];
};

export type ServerAiPreferences = {
  name?: string;
  gender?: ServerGender | 'other';
  birthday?: DateText;
  personality?: string;
  ethnicity?: string;
  aiSpeaker?: string;
};

/** The saved search filters; an empty record for a new member. */
export type ServerFilters = {
  age?: {min: number; max: number};
  height?: {min: number; max: number};
  'looking-for'?: string[];
  'looking-for-for-search'?: string[];
  'relationship-preference'?: string[];
  'relationship-goals'?: string[];
  'recently-online'?: boolean;
  /** In miles, unlike every other distance. */
  maxDistance?: number;
  virtualLocation?: string;
  locationFormatted?: string;
  lastLocations?: {city: string; formattedCity: string}[];
};
