import {ignoreFailure} from '@/core/guard';

const FIRST_PAUSE = 2500;

/**
 * For a read that a gate waits for. While it has no answer it is sent again, after longer and longer
 * pauses, and the first answer counts. No request is given up for a later one, so a slow network
 * gets through as before; the first request alone decides that the read has failed.
 */
export const askAgainWhileSilent = <T>(
  ask: (signal: AbortSignal, isRepeat: boolean) => Promise<T>,
  isStillWanted: () => boolean,
) => {
  const others = new AbortController();
  let timer: ReturnType<typeof setTimeout>;
  return new Promise<T>((resolve, reject) => {
    const askAgainAfter = (pause: number) => {
      timer = setTimeout(() => {
        if (isStillWanted()) {
          ask(others.signal, true).then(resolve, ignoreFailure);
          askAgainAfter(2 * pause);
        }
      }, pause);
    };
    ask(others.signal, false).then(resolve, reject);
    askAgainAfter(FIRST_PAUSE);
  }).finally(() => {
    clearTimeout(timer);
    others.abort();
  });
};
