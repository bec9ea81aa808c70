/** The modal offers a boost, or confirms that it is on. */
export const BoostProfileModalState = {Boost: 'boost', Boosted: 'boosted'} as const;
export type BoostProfileModalState =
  (typeof BoostProfileModalState)[keyof typeof BoostProfileModalState];
