/** Halves round upwards, also where floating point makes 28.4999… of 100 × 0.285. */
export const wholePercent = (share: number) => Math.round(Number((100 * share).toFixed(8)));
