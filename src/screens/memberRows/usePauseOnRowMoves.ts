import {listPause} from '@/components/pressPause/createPressPause';
import {usePauseOnMoves} from '@/components/pressPause/usePauseOnMoves';

/** Most changes of the rows are animated. */
const GLIDING = {motion: 300};

/** Rows that leave, come or shrink move those below them. */
export const usePauseOnRowMoves = (rows: readonly string[], shrunkRow?: string) => {
  usePauseOnMoves(listPause, rows, GLIDING);
  usePauseOnMoves(listPause, [shrunkRow], GLIDING);
};
