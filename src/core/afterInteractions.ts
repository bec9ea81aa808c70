/** A busy interface must not hold work back for good. */
const LONGEST_WAIT = 1000;

/** Runs `task` once the interface has come to rest, so that it disturbs no animation. */
export const afterInteractions = (task: () => void) => {
  if (typeof requestIdleCallback === 'function') {
    requestIdleCallback(task, {timeout: LONGEST_WAIT});
  } else {
    setTimeout(task, 0);
  }
};
