import {useLayoutEffect, useRef} from 'react';
import {useNavigation} from '@/hooks/navigation';
import type {PressPause} from './createPressPause';

type Options = {
  /** Whose parts they are. Those of another owner have been scrolled there. */
  owner?: string;
  /** How long the others take to close the gap of one that has left, in milliseconds. */
  closing?: number;
};

/**
 * Begins the pause when the parts have moved under the finger: not behind another screen. Further ones
 * behind the others move none.
 */
export const usePauseOnMoves = (
  pause: PressPause,
  parts: readonly unknown[],
  {owner, closing}: Options = {},
) => {
  const navigation = useNavigation();
  const last = useRef({owner, parts});
  useLayoutEffect(() => {
    const before = last.current;
    last.current = {owner, parts};
    const haveMoved = before.parts.some((part, index) => part !== parts[index]);
    if (before.owner === owner && haveMoved && navigation.isFocused()) {
      pause.begin(parts.length > before.parts.length ? 0 : closing);
    }
  }, [pause, parts, owner, closing, navigation]);
};
