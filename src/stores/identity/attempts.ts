let newest = 0;

/**
 * An attempt to sign in counts from its first request until the next one begins or somebody signs
 * out; the result tells whether it still does. What is answered later changes nothing: the member
 * has turned to another way, and may be inside already.
 */
export const beginAttempt = () => {
  newest += 1;
  const own = newest;
  return () => own === newest;
};

export const endAttempts = () => {
  newest += 1;
};
