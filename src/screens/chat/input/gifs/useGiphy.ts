/*
 * Keeps the list of GIFs for one query and extends it page by page. Searches, further pages and
 * the first load all go through `load`, which starts from a given state and stores the result only
 * if no newer request has begun.
 */
import {useEffect, useRef, useState} from 'react';
import {logFailure} from '@/core/guard';
import {fetchGifs, type Gif} from './fetchGifs';

/** `offset` counts all that the service has sent for `query`, also what it has sent twice. */
type Shown = {query: string; gifs: Gif[]; offset: number; hasMore: boolean};

const NOTHING: Shown = {query: '', gifs: [], offset: 0, hasMore: false};

const withNextPage = async ({query, gifs, offset}: Shown): Promise<Shown> => {
  const page = await fetchGifs(query, offset);
  const byId = new Map([...gifs, ...page.gifs].map(gif => [gif.id, gif]));
  const next = offset + page.gifs.length;
  // An empty page also ends the paging, even below the total; otherwise the same offset would be
  // asked for again and again.
  return {
    query,
    gifs: [...byId.values()],
    offset: next,
    hasMore: next > offset && next < page.total,
  };
};

/** Trending GIFs until the first search. Only the newest request changes the list. */
export const useGiphy = () => {
  const [shown, setShown] = useState(NOTHING);
  const [isLoading, setLoading] = useState(true);
  const running = useRef<Promise<unknown>>(undefined);

  // Made once through `useState`, so the effect below does not run again on later renders.
  const [load] = useState(() => async (from: Shown) => {
    const request = withNextPage(from).catch(logFailure('Fetching GIFs'));
    running.current = request;
    setLoading(true);
    const loaded = await request;
    if (running.current === request) {
      running.current = undefined;
      setLoading(false);
      // After a failure `loaded` is empty, and the former list stays.
      setShown(former => loaded || former);
    }
  });

  useEffect(() => {
    load(NOTHING);
  }, [load]);

  return {
    gifs: shown.gifs,
    isLoading,
    fetchGifsByQuery: (query: string) => load({...NOTHING, query}),
    loadMore: () => (shown.hasMore && !running.current ? load(shown) : undefined),
  };
};
