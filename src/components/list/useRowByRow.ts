import {useEffect, useState} from 'react';

/** More rows than this are out of the list's reach, where they cost nothing. */
const SINGLE_ROWS = 4;

/**
 * For a list of costly rows. It would draw all that it can reach of a new page in one frame, so it
 * is handed the first of them one in each frame. Its end is not the true one until `isWhole`.
 */
export const useRowByRow = <Row>(all: readonly Row[]) => {
  const [handed, setHanded] = useState({rows: all, singles: 0});
  const count = handed.rows.length;
  const isGrowing = count > 0 && all.length > count && all[count - 1] === handed.rows[count - 1];

  useEffect(() => {
    if (handed.rows === all) {
      return;
    }
    const next =
      isGrowing && handed.singles < SINGLE_ROWS
        ? {rows: all.slice(0, count + 1), singles: handed.singles + 1}
        : {rows: all, singles: 0};
    const frame = requestAnimationFrame(() => setHanded(next));
    return () => cancelAnimationFrame(frame);
  }, [all, handed, count, isGrowing]);

  return {rows: isGrowing ? handed.rows : all, isWhole: !isGrowing};
};
