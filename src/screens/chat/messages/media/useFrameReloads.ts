import {useEffect, useState} from 'react';

const RELOAD_AFTER = 400;
const MOST_RELOADS = 51;

/** The server needs a while to make a video's first frame, so one that fails is asked for again. */
export const useFrameReloads = () => {
  const [{attempt, outcome}, setLoad] = useState({attempt: 0, outcome: 'open'});

  useEffect(() => {
    if (outcome === 'failed' && attempt < MOST_RELOADS) {
      const reload = () => setLoad({attempt: attempt + 1, outcome: 'open'});
      const timer = setTimeout(reload, RELOAD_AFTER);
      return () => clearTimeout(timer);
    }
  }, [attempt, outcome]);

  return {
    /** The key of the picture. */
    attempt,
    hasLoaded: outcome === 'loaded',
    onLoadEnd: (isLoaded: boolean) => setLoad({attempt, outcome: isLoaded ? 'loaded' : 'failed'}),
  };
};
