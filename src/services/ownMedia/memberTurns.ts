import {defer, filter, firstValueFrom, map, race} from 'rxjs';
import {DROPPED} from '@/core/dropped';
import {makeTurns} from '@/core/inTurn';
import {context} from '@/stores/context';

const turns = makeTurns();

/** Ends the wait once somebody else or nobody is signed in: late answers for this member never come. */
const untilMemberLeaves = (memberId?: string) =>
  context.identity.selectors.userId$.pipe(
    filter(id => id !== memberId),
    map((): never => {
      throw DROPPED;
    }),
  );

/**
 * Work on the member's own photos, one after the other: a removal sends the whole list of photos
 * that stay, and must not miss the one that is just being uploaded.
 */
export const inTurn = <T>(work: () => Promise<T>) => {
  const {userId} = context.identity.selectors;
  return new Promise<T>((resolve, reject) => {
    turns(() => firstValueFrom(race(untilMemberLeaves(userId), defer(work))).then(resolve, reject));
  });
};
