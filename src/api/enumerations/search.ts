/** Keys of the search filters, as the server spells them. */
export const Filter = {
  Age: 'age',
  Desires: 'desires',
  Height: 'height',
  GenderIdentity: 'gender-identity',
  Partner: 'partner',
  SexualOrientation: 'sexual-orientation',
  LookingFor: 'looking-for',
  LookingForForSearch: 'looking-for-for-search',
  Location: 'virtualLocation',
  LocationFormatted: 'locationFormatted',
  LastLocations: 'lastLocations',
  RelationshipPreference: 'relationship-preference',
  RelationshipGoals: 'relationship-goals',
  RecentlyOnline: 'recently-online',
  MaxDistance: 'maxDistance',
} as const;
export type Filter = (typeof Filter)[keyof typeof Filter];

/** Where the feed searches, unless it names a city. */
export const FilterLocation = {
  Current: 'current',
  Virtual: 'virtual',
} as const;
export type FilterLocation = (typeof FilterLocation)[keyof typeof FilterLocation];

/** The widening steps of the feed search. */
export const SearchArea = {
  Local: 'local',
  MaxDistance: 'maxDistance',
  Virtual: 'virtual',
} as const;
export type SearchArea = (typeof SearchArea)[keyof typeof SearchArea];
