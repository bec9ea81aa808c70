import {turnByWheel} from './turnByWheel';

/** Pages on both sides of a resting place that have a mark; more than any one scroll passes. */
const REACH = 8;

/**
 * Lets a list rest on whole pages only, one further for each scroll. The browser snaps to elements;
 * these are marks of their own, because the rows are moved about and handed to other items.
 */
export const snapToPages = (list: HTMLElement) => {
  const marks = new Map<number, HTMLElement>();
  let centre = 0;

  const placeMarks = () => {
    const height = list.clientHeight;
    // The content's height, not the list's, to which the marks add themselves.
    const count = Math.ceil(((list.firstElementChild?.clientHeight ?? 0) - 1) / height);
    const isWanted = (page: number) =>
      page >= 0 && page < count && Math.abs(page - centre) <= REACH;
    for (const [page, mark] of marks) {
      if (!isWanted(page)) {
        mark.remove();
        marks.delete(page);
      }
    }
    for (let page = centre - REACH; page <= centre + REACH; page += 1) {
      if (isWanted(page) && !marks.has(page)) {
        const mark = document.createElement('div');
        mark.style.cssText = `position:absolute;top:${page * 100}%;width:1px;height:1px;scroll-snap-align:start;scroll-snap-stop:always`;
        marks.set(page, list.appendChild(mark));
      }
    }
  };
  const follow = () => {
    const page = Math.round(list.scrollTop / list.clientHeight);
    if (Math.abs(page - centre) >= REACH / 2) {
      centre = page;
      placeMarks();
    }
  };
  const resume = () => {
    list.style.scrollSnapType = 'y mandatory';
  };
  const resumeOnPage = () => {
    const pages = list.scrollTop / list.clientHeight;
    if (Math.abs(pages - Math.round(pages)) * list.clientHeight < 1) {
      resume();
    }
  };

  const sizes = new ResizeObserver(() => list.clientHeight > 0 && placeMarks());
  sizes.observe(list);
  sizes.observe(list.firstElementChild as Element);
  const listening = new AbortController();
  const options = {passive: true, signal: listening.signal};
  list.addEventListener('scroll', follow, options);
  list.addEventListener('scrollend', resumeOnPage, options);
  list.addEventListener('wheel', turnByWheel(list), {...options, passive: false});
  for (const type of ['touchstart', 'keydown']) {
    list.addEventListener(type, resume, options);
  }
  resume();

  return {
    /** As on a phone, the program may scroll anywhere; the member's next scroll snaps again. */
    pause: () => {
      list.style.scrollSnapType = 'none';
    },
    stop: () => {
      sizes.disconnect();
      listening.abort();
      list.style.scrollSnapType = '';
      for (const mark of marks.values()) {
        mark.remove();
      }
    },
  };
};
