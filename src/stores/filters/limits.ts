/** Limits of the search filters: years, centimetres and miles. */

export const MIN_AGE = 18;
/** Shown as "80+". */
export const MAX_AGE = 80;
/** What the search is told in place of the highest age. */
export const MAX_AGE_IN_SEARCH = 150;
/** How far the first age range reaches from the member's own age. */
export const AGE_DIFF_5 = 5;
export const AGE_DIFF_10 = 10;
export const MIN_HEIGHT = 90;
export const MAX_HEIGHT = 240;
/** Also the radius of the widened feed search. */
export const MAX_DISTANCE = 125;
