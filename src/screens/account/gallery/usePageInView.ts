import {useState} from 'react';

/**
 * Follows the photo in view, not its position, so that photos which come and go elsewhere do not
 * change it. When it goes itself, the next one takes its place, or the last.
 */
export const usePageInView = (basenames: (string | undefined)[], opening: string | undefined) => {
  const [last, setLast] = useState({basename: opening, page: 0});
  const found = basenames.indexOf(last.basename);
  const page = found >= 0 ? found : Math.max(0, Math.min(last.page, basenames.length - 1));
  const basename = basenames[page];
  const turnTo = (next: number) => setLast({basename: basenames[next], page: next});
  if (page !== last.page || basename !== last.basename) {
    turnTo(page);
  }
  return {page, basename, turnTo};
};
