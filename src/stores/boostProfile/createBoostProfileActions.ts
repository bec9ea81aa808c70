import {filter, firstValueFrom, map, merge, skip, timer} from 'rxjs';
import {type ApiError, api, axiosErrorAdapter, UserTagType} from '@/api';
import type {Dispatch} from '@/core/flux';
import {Logger, LoggerMessages, LoggerServices} from '@/core/logging';
import {timeInterval} from '@/core/timeInterval';
import {context} from '../context';
import {getUserId} from '../identity/getUserId';
import {type Balance, BoostProfileError, type Outcome} from './boostProfileState';
import {timespan2milliseconds} from './timespan2milliseconds';

/** The event of a boost that was just bought comes soon or never. */
const LONGEST_WAIT = 30 * timeInterval.second;
const SHORTEST_BOOST = '00:00:01';
const ALREADY_ACTIVE = 409;

/** How long the next boost lasts; null when the member still owns none or signs out. */
const nextBoost = () =>
  firstValueFrom(
    merge(
      context.boostProfile.store.rxState().pipe(
        filter(({balance}) => balance > 0),
        map(({ttl}) => ttl ?? ''),
      ),
      merge(timer(LONGEST_WAIT), context.identity.selectors.userId$.pipe(skip(1))).pipe(
        map(() => null),
      ),
    ),
  );

const activate = async (): Promise<Outcome> => {
  const id = getUserId();
  const ttl = await nextBoost();
  if (ttl === null) {
    return {error: BoostProfileError.Unknown};
  }
  try {
    const {status} = await api
      .user(id)
      .owned.tags.put({tag: UserTagType.Boost, ttl: ttl || SHORTEST_BOOST});
    return status === 200
      ? {endTime: Date.now() + timespan2milliseconds(ttl)}
      : {error: BoostProfileError.PaymentRequired};
  } catch (failure) {
    const {status, message} = axiosErrorAdapter(failure);
    if (status === ALREADY_ACTIVE) {
      return {error: BoostProfileError.AlreadyBoosted};
    }
    Logger.shared().log({
      service: LoggerServices.Boosts,
      message: LoggerMessages.ActivateBoostErrorUnknown,
      payload: {status, error: message},
    });
    return {error: BoostProfileError.Unknown};
  }
};

export const createBoostProfileActions = () => ({
  fetchBoostProfileBalance: () => (dispatch: Dispatch<Balance | null, ApiError>) => {
    api
      .user(getUserId())
      .owned.tags.get()
      .then(
        ({data}) => {
          const boost = data?.ownedTags?.find(owned => owned?.Tag === UserTagType.Boost);
          dispatch(
            data?.ownedTags ? {balance: boost?.Count ?? 0, change: 0, ttl: boost?.Ttl ?? ''} : null,
          );
        },
        error => dispatch(null, axiosErrorAdapter(error)),
      );
  },

  /**
   * Spends one boost. After a purchase the balance may still be on its way: it is waited for.
   * Completes without an error in any case: `error` of the state tells how it ended.
   */
  activateBoostProfile: () => (dispatch: Dispatch<Outcome>) => {
    activate().then(outcome =>
      'error' in outcome ? dispatch.failure(outcome, outcome.error) : dispatch(outcome),
    );
  },
});
