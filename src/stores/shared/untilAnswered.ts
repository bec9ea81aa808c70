import {filter, race, skip, take, timer} from 'rxjs';
import {type ApiError, axiosErrorAdapter} from '@/api';
import {Flux, untilMemberLeaves} from '@/core/flux';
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

export type Load = (done: (error?: ApiError) => void) => void;

type Options = {
  /** For a load that may be started again while it is repeated: the later call takes over. */
  name?: string;
  /** False when what it brings has come in another way. */
  isNeeded?: () => boolean;
};

const latest = new Map<string, object>();

/**
 * The one way to repeat a request that a gate or a screen waits for, and that may be sent twice:
 * `untilAnswered(done => actions.fetchNotes(done))`. Whenever `done` gets an error, `load` runs again
 * at the next chance, until the server answers or refuses, or the member leaves.
 */
export const untilAnswered = (load: Load, {name, isNeeded = () => true}: Options = {}) => {
  const call = {};
  if (name) {
    latest.set(name, call);
  }
  const isSameMember = Flux.shared().followMember();
  const isWanted = () => (!name || latest.get(name) === call) && isNeeded();
  const ask = (failures: number) =>
    load(error => {
      if (error && !isRefused(error) && isSameMember()) {
        nextChance(failures + 1)
          .pipe(untilMemberLeaves(), filter(isWanted))
          .subscribe(() => ask(failures + 1));
      }
    });
  ask(0);
};

/** For an action that repeats itself: its failures go to `done` as well as to the store. */
export const onFailure =
  (...listeners: ((error: ApiError) => void)[]) =>
  (failure: unknown) => {
    const error = axiosErrorAdapter(failure);
    listeners.forEach(listener => listener(error));
  };
