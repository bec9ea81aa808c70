import {Redevu, RedevuEvents} from '@/analytics';
import {api, SearchArea} from '@/api';
import {type Dispatch, Flux} from '@/core/flux';
import {ignoreFailure} from '@/core/guard';
import {SearchConfig} from '@/core/state';
import {resetWithMember} from '@/core/state/memberValues';
import {within} from '@/core/within';
import {context} from '../context';
import {FeedError, type FeedUser, type FoundUsers} from './feedState';
import {feedUsersAdapter} from './feedUsersAdapter';
import {filtersToSearchQuery} from './filtersToSearchQuery';
import {preloadUserMedia} from './preloadUserMedia';
import {tryUpdateSearchArea} from './searchArea';

export type FeedSearch = {
  /** Starts over with the member's first results. */
  reload: boolean;
  isFirst?: boolean;
  /** The most attractive members, for somebody who still waits to be let in. */
  isDemo?: boolean;
  isNonBinaryWithBinary?: boolean;
};

/** More members are searched for while there are still a few in front. */
export const FEW = 4;
/** Fewer are not worth showing, unless nobody else can be found. */
const ENOUGH = 2;
/** A search is worth more than starting over: it goes out without that answer. */
const START_OVER_WAIT = 3000;

/** Counts reloads: what an earlier one still brings no longer fits the filters. */
let lastReload = 0;

/**
 * The server names each member once, also in an answer that never arrives. Those members come again
 * only when it starts over.
 */
let hasLostAnswer = false;
resetWithMember(() => {
  hasLostAnswer = false;
});

const ask = async (
  {reload, isFirst = false, isDemo = false, isNonBinaryWithBinary = false}: FeedSearch,
  searchArea: SearchArea,
  isWanted: () => boolean,
) => {
  const {searchParams, queryFromSearchParams} = filtersToSearchQuery(
    context.filters.selectors.filters,
    {isFirst, reload, isNonBinaryWithBinary, searchArea},
  );
  context.filters.actions.saveSearchParams({...searchParams, isDemo});
  const {orvel} = api.user(api.userId).search;
  const {data} = await (isDemo ? orvel.attractive.demo : orvel).get(queryFromSearchParams);
  if (!isWanted()) {
    return [];
  }
  const users = feedUsersAdapter(data, searchArea);
  // So that the cards show whom the member liked earlier.
  for (const {userId} of data.filter(item => item.iLiked)) {
    context.myLikes.actions.addLikedUser({userId});
  }
  const shown = reload ? 0 : context.feed.store.getState().usersIds.length;
  Redevu.trackEvent(RedevuEvents.SerpSearchRequestResult, {
    users_from_api_count: data.length,
    previous_users_in_feed_count: shown,
    total_users_in_feed_count: shown + users.length,
    is_demo: isDemo,
    is_non_binary_with_binary: isNonBinaryWithBinary,
  });
  return users;
};

/** Whom the feed has already does not count: after starting over the server names them once more. */
const askForOthers = async (...search: Parameters<typeof ask>) => {
  const known = search[0].reload ? {} : context.feed.store.getState().users;
  const toPass = new Set(Object.keys(known));
  const others: FeedUser[] = [];
  let left: number;
  do {
    left = toPass.size;
    for (const user of await ask(...search)) {
      toPass.delete(user.userId);
      if (!known[user.userId]) {
        others.push(user);
      }
    }
  } while (others.length < ENOUGH && toPass.size < left);
  return others;
};

/** Searches farther and farther away until there are enough members. */
const searchWidely = async (
  wanted: FeedSearch,
  isWanted: () => boolean,
): Promise<FeedUser[] | undefined> => {
  const found: FeedUser[] = [];
  while (isWanted()) {
    const {searchArea} = SearchConfig;
    const users = await askForOthers(wanted, searchArea, isWanted);
    found.push(...users);
    const isLast = searchArea === SearchArea.Virtual;
    if (users.length >= ENOUGH || (isLast && users.length === 1)) {
      return found;
    }
    if (!isWanted() || wanted.isDemo || isLast || !tryUpdateSearchArea()) {
      return undefined;
    }
  }
  return undefined;
};

export const searchUsers = async (
  wanted: FeedSearch,
  dispatch: Dispatch<FoundUsers | undefined>,
) => {
  const {currIndex, usersIds} = context.feed.store.getState();
  if (!wanted.reload && usersIds.length - 1 - currIndex >= FEW) {
    dispatch.end('done');
    return;
  }
  lastReload += wanted.reload ? 1 : 0;
  const reload = lastReload;
  const isSignedIn = Flux.shared().followMember();
  const isWanted = () => isSignedIn() && reload === lastReload;
  dispatch.progress({isLoading: true});
  if (wanted.reload) {
    SearchConfig.searchArea = SearchArea.Local;
  }
  if (wanted.reload || hasLostAnswer) {
    hasLostAnswer = false;
    // The server goes on from the last member it has shown until it is told to start over.
    await within(START_OVER_WAIT, api.user(api.userId).search.orvel.delete()).catch(ignoreFailure);
  }
  const ifWanted = (outcome: FoundUsers) =>
    isWanted() ? {...outcome, isLoading: false} : undefined;
  try {
    const users = await searchWidely(wanted, isWanted);
    // The photos are on their way while the cards are drawn.
    preloadUserMedia(users ?? []);
    dispatch(
      ifWanted({reload: wanted.reload, users, error: users ? undefined : FeedError.NoUsers}),
    );
  } catch {
    hasLostAnswer = isSignedIn();
    dispatch.failure(ifWanted({error: FeedError.Unknown}), FeedError.Unknown);
  }
};
