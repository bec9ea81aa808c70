const isMotionReduced = matchMedia('(prefers-reduced-motion: reduce)').matches;

/** The navigator keeps screens still in browsers; here they play a phone's. */
export const screenTransitions = isMotionReduced ? {} : ({animation: 'default'} as const);
