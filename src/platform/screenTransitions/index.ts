/** Phones move their screens without being told. */
export const screenTransitions = {};
