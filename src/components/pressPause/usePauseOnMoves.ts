import {useLayoutEffect, useRef} from 'react';
import type {PressPause} from './createPressPause';

type Options = {
  /** Whose parts they are. Those of another owner have been scrolled there. */
  owner?: string;
  /** How long they glide to their new places, in milliseconds. */
  motion?: number;
};

/** Begins the pause when the parts have moved. Further ones behind the others move none. */
export const usePauseOnMoves = (
  pause: PressPause,
  parts: readonly unknown[],
  {owner, motion}: Options = {},
) => {
  const last = useRef({owner, parts});
  useLayoutEffect(() => {
    const before = last.current;
    last.current = {owner, parts};
    if (before.owner === owner && before.parts.some((part, index) => part !== parts[index])) {
      pause.begin(motion);
    }
  }, [pause, parts, owner, motion]);
};
