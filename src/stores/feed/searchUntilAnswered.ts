import {defer, EMPTY, filter, last, repeat} from 'rxjs';
import {finished, untilMemberLeaves} from '@/core/flux';
import {ignoreFailure} from '@/core/guard';
import {context} from '../context';
import {nextChance} from '../shared/untilAnswered';
import {FeedError} from './feedState';
import type {FeedSearch} from './searchUsers';

const hasFailed = () => context.feed.selectors.error === FeedError.Unknown;

/**
 * Emits at its end; what came of it stands in the store. A failed search is repeated, unless another
 * has been started meanwhile.
 */
export const searchUntilAnswered = (wanted: FeedSearch) =>
  defer(() =>
    finished(done => context.feed.actions.fetchUsers(wanted, done)).catch(ignoreFailure),
  ).pipe(
    repeat({delay: count => (hasFailed() ? nextChance(count).pipe(filter(hasFailed)) : EMPTY)}),
    last(),
    untilMemberLeaves(),
  );
