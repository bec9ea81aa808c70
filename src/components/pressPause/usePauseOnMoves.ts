import {useLayoutEffect, useRef} from 'react';
import type {PressPause} from './createPressPause';

type Options = {
  /** Whose parts they are. Those of another owner have been scrolled there. */
  owner?: string;
  /** How long the others take to close the gap of one that has left, in milliseconds. */
  closing?: number;
};

/** Begins the pause when the parts have moved. Further ones behind the others move none. */
export const usePauseOnMoves = (
  pause: PressPause,
  parts: readonly unknown[],
  {owner, closing}: Options = {},
) => {
  const last = useRef({owner, parts});
  useLayoutEffect(() => {
    const before = last.current;
    last.current = {owner, parts};
    if (before.owner === owner && before.parts.some((part, index) => part !== parts[index])) {
      pause.begin(parts.length > before.parts.length ? 0 : closing);
    }
  }, [pause, parts, owner, closing]);
};
