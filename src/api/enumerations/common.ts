/** The state of a fetch, as the stores keep it beside the data. */
export const LoadState = {
  Initial: 'Initial',
  Pending: 'Pending',
  Fulfilled: 'Fulfilled',
  Rejected: 'Rejected',
} as const;
export type LoadState = (typeof LoadState)[keyof typeof LoadState];

/** The dictionaries that the server keeps. */
export const ApiDictType = {Countries: 'countries', Interests: 'interests'} as const;
export type ApiDictType = (typeof ApiDictType)[keyof typeof ApiDictType];
