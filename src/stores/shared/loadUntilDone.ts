import {filter, firstValueFrom, race, skip, take, timer} from 'rxjs';
import type {ApiError} from '@/api';
import {Flux} from '@/core/flux';
import {timeInterval} from '@/core/timeInterval';
import {NetworkConnection} from '@/services/networkConnection/NetworkConnection';

const FIRST_PAUSE = 2 * timeInterval.second;
const LONGEST_PAUSE = timeInterval.minute;

/** The server has decided; asking again changes nothing. */
export const isRefused = ({status}: ApiError) => status === 401 || status === 403;

/** When to ask again after so many failures: later each time, or when the network returns. */
export const nextChance = (failures: number) =>
  race(
    timer(Math.min(FIRST_PAUSE * 2 ** (failures - 1), LONGEST_PAUSE)),
    NetworkConnection.shared().online$.pipe(skip(1), filter(Boolean)),
  ).pipe(take(1));

/**
 * For what the application cannot go on without. `load` gives the error that it ended with; then it
 * is repeated after growing pauses, or when the network returns, while it is still needed and the
 * same member is signed in.
 */
export const loadUntilDone = async (
  load: () => Promise<ApiError | undefined>,
  isNeeded: () => boolean,
) => {
  const isSameMember = Flux.shared().followMember();
  for (let failures = 1; ; failures += 1) {
    const error = await load();
    if (!error || isRefused(error)) {
      return;
    }
    await firstValueFrom(nextChance(failures));
    if (!isSameMember() || !isNeeded()) {
      return;
    }
  }
};
