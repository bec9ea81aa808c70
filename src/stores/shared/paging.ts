import {Flux} from '@/core/flux';

/**
 * Where a list goes on. The server can only skip a number of rows, and its list moves while a page
 * is on its way; so a page is listed only if the bookmark that it was asked for with still holds.
 */
export type Bookmark = {
  /** Stands for the list. One that is emptied, cut short or put in another order gets a new one. */
  list: object;
  /** Rows of the server that lie before the next page. Too few bring a row twice, too many a hole. */
  omit: number;
  /** How many rows have left the list so far. Each makes the server's later rows move up. */
  removals: number;
  /** How many changes have come for rows that are not listed: only a later page knows of them. */
  missedChanges: number;
};

export const newBookmark = (omit = 0): Bookmark => ({
  list: {},
  omit,
  removals: 0,
  missedChanges: 0,
});

/**
 * The next page begins no earlier than below the rows that are listed, once there is a first page.
 * Arrivals are not counted one by one: a page may have moved by one before its event is heard.
 */
export const belowListed = (bookmark: Bookmark, listed: number): Bookmark =>
  bookmark.omit > 0 ? {...bookmark, omit: Math.max(bookmark.omit, listed)} : bookmark;

export const afterRemoval = (bookmark: Bookmark): Bookmark => ({
  ...bookmark,
  omit: Math.max(0, bookmark.omit - 1),
  removals: bookmark.removals + 1,
});

export const afterMissedChange = (bookmark: Bookmark): Bookmark => ({
  ...bookmark,
  missedChanges: bookmark.missedChanges + 1,
});

/** A page that was asked for with the one bookmark may lack what the other one counts. */
const isOvertaken = (asked: Bookmark, now: Bookmark) =>
  asked.removals !== now.removals || asked.missedChanges !== now.missedChanges;

/** A page as the store gets it, with the bookmark behind it. */
export type Page<Rows, Before> = {
  rows: Rows;
  bookmark: Bookmark;
  isLast: boolean;
  /** Only on a first page: what was listed when it was asked for. What came since is newer. */
  before?: Before;
};

export type PagedList<Rows, Before> = {
  pageSize: number;
  /** The list as it is at this moment; nothing once it is gone. */
  now: () => {bookmark: Bookmark; listed: Before; length: number; isComplete: boolean} | undefined;
  /** `count` is how many rows the server has read out, with those that cannot be shown. */
  fetch: (omit: number) => Promise<{rows: Rows; count: number}>;
  take: (page: Page<Rows, Before>) => void;
};

/** Tells whether the list is still the one that was to be loaded; rejects when a request fails. */
type Load = Promise<boolean>;

/** By list: the latest load of its first page, and the running one of its next page. */
const firstLoads = new WeakMap<object, Load>();
const nextLoads = new WeakMap<object, Load>();

/** Gives the list as it is, for as long as it is the same one of the same member. */
const follow = <Rows, Before>({now}: PagedList<Rows, Before>) => {
  const isSameMember = Flux.shared().followMember();
  const list = now()?.bookmark.list;
  return () => {
    const current = now();
    return isSameMember() && current?.bookmark.list === list ? current : undefined;
  };
};

/** Reads the list from its top. Of two such loads only the later counts; both end with it. */
export const loadFirstPage = <Rows, Before>(paged: PagedList<Rows, Before>): Load => {
  const current = follow(paged);
  const asked = current();
  if (!asked) {
    return Promise.resolve(false);
  }
  const {list, removals} = asked.bookmark;
  const laterLoad = () => (firstLoads.get(list) === load ? undefined : firstLoads.get(list));
  /** An answer may still hold a row that has gone or changed while it was on its way. */
  const fetchTop = async (before: Bookmark): ReturnType<typeof paged.fetch> => {
    const page = await paged.fetch(0);
    const now = current()?.bookmark ?? before;
    return !isOvertaken(before, now) || laterLoad() ? page : fetchTop(now);
  };
  const load: Load = fetchTop(asked.bookmark).then(
    ({rows, count}) => {
      const bookmark = current()?.bookmark;
      if (!bookmark || laterLoad()) {
        return laterLoad() ?? false;
      }
      const omit = Math.max(0, count - (bookmark.removals - removals));
      const isLast = count < paged.pageSize;
      paged.take({rows, bookmark: {...bookmark, omit}, isLast, before: asked.listed});
      return true;
    },
    error => laterLoad() ?? Promise.reject(error),
  );
  firstLoads.set(list, load);
  return load;
};

const readOn = async <Rows, Before>(paged: PagedList<Rows, Before>, list: object): Load => {
  const current = follow(paged);
  for (;;) {
    const firstLoad = firstLoads.get(list);
    // Its failure is for its own caller to hear of.
    await Promise.allSettled([firstLoad]);
    const asked = current();
    if (!asked || asked.isComplete) {
      return Boolean(asked);
    }
    const {omit} = asked.bookmark;
    if (omit === 0) {
      return loadFirstPage(paged);
    }
    const {rows, count} = await paged.fetch(omit);
    const found = current();
    const isSameList = found && firstLoads.get(list) === firstLoad;
    if (isSameList && !isOvertaken(asked.bookmark, found.bookmark)) {
      const bookmark = {...found.bookmark, omit: Math.max(found.bookmark.omit, omit + count)};
      paged.take({rows, bookmark, isLast: count < paged.pageSize});
      if (current()?.length !== found.length) {
        return Boolean(current());
      }
    }
  }
};

/**
 * Makes the list longer, or finds its end: it reads past pages that bring nothing new, and asks
 * again for one that no longer fits. Whoever asks meanwhile joins the running load.
 */
export const loadNextPage = <Rows, Before>(paged: PagedList<Rows, Before>): Load => {
  const list = paged.now()?.bookmark.list;
  if (!list) {
    return Promise.resolve(false);
  }
  const load = nextLoads.get(list) ?? readOn(paged, list).finally(() => nextLoads.delete(list));
  nextLoads.set(list, load);
  return load;
};

/** For actions, whose `omit` above 0 asks for the next page, wherever that begins. */
export const loadPage = <Rows, Before>(paged: PagedList<Rows, Before>, omit: number) =>
  omit > 0 ? loadNextPage(paged) : loadFirstPage(paged);
