import {filter, firstValueFrom, race, skip, timer} from 'rxjs';
import type {ApiError} from '@/api';
import {Flux} from '@/core/flux';
import {timeInterval} from '@/core/timeInterval';
import {NetworkConnection} from '@/services/networkConnection/NetworkConnection';

const FIRST_PAUSE = 2 * timeInterval.second;
const LONGEST_PAUSE = timeInterval.minute;

/** The server has decided; asking again changes nothing. */
const isRefused = ({status}: ApiError) => status === 401 || status === 403;

const nextChance = (failures: number) =>
  firstValueFrom(
    race(
      timer(Math.min(FIRST_PAUSE * 2 ** (failures - 1), LONGEST_PAUSE)),
      NetworkConnection.shared().online$.pipe(skip(1), filter(Boolean)),
    ),
  );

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
    await nextChance(failures);
    if (!isSameMember() || !isNeeded()) {
      return;
    }
  }
};
