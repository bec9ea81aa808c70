import {listPause} from '@/components/pressPause/createPressPause';
import {usePauseOnMoves} from '@/components/pressPause/usePauseOnMoves';

/** Rows leave and shrink with an animation. */
const ANIMATED = {closing: 300};

/** Rows that leave, come or shrink move those below them. */
export const usePauseOnRowMoves = (rows: readonly string[], shrunkRow?: string) => {
  usePauseOnMoves(listPause, rows, ANIMATED);
  usePauseOnMoves(listPause, [shrunkRow], ANIMATED);
};
