import {useRef, useState} from 'react';
import type {ApiError} from '@/api';
import type {NextPage} from '@/components/list';
import {Flux, finished} from '@/core/flux';

type PagedListOptions = {
  /** The store's action. It keeps the failure of a first page, whoever asked for that. */
  fetchPage: (page: {omit: number}, done: (error?: ApiError) => void) => void;
  rowCount: number;
  isComplete: boolean;
  /** Milliseconds for which the next page still counts as loading after its answer. */
  lingering?: number;
};

/** The loading footer stands this long before the request. */
const BEFORE_REQUEST = 750;

const pause = (milliseconds: number) => new Promise(resolve => setTimeout(resolve, milliseconds));

/** Pull to refresh and paging for a list that a store holds. Neither of them rejects. */
export const usePagedList = ({
  fetchPage,
  rowCount,
  isComplete,
  lingering = 0,
}: PagedListOptions) => {
  const [runningReload, setRunningReload] = useState<object>();
  const [nextPage, setNextPage] = useState<NextPage>('idle');
  // Two signals of the list's end can come before the next drawing.
  const isAsking = useRef(false);

  const arrives = (omit: number) =>
    finished(done => fetchPage({omit}, done)).then(
      () => true,
      () => false,
    );

  /** A reload never waits for an earlier one, which may be of another order: it takes over. */
  const reload = async () => {
    const call = {};
    setRunningReload(call);
    setNextPage(state => (state === 'failed' ? 'idle' : state));
    await arrives(0);
    setRunningReload(latest => (latest === call ? undefined : latest));
  };

  const loadMore = async () => {
    if (runningReload || isComplete || isAsking.current) {
      return;
    }
    const isSameMember = Flux.shared().followMember();
    isAsking.current = true;
    setNextPage('loading');
    await pause(BEFORE_REQUEST);
    const hasArrived = isSameMember() && (await arrives(rowCount));
    isAsking.current = false;
    setTimeout(
      () => isAsking.current || setNextPage(hasArrived ? 'idle' : 'failed'),
      hasArrived ? lingering : 0,
    );
  };

  return {isReloading: runningReload !== undefined, nextPage, reload, loadMore};
};
