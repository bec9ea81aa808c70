import {DROPPED} from '@/core/dropped';
import {context} from '../context';

/**
 * Between two steps of a sign-in: it ends where somebody has come in by another way meanwhile. The
 * actions of the identity see that only from their own first request on.
 */
export const giveWayToMember = () => {
  if (context.identity.selectors.userId) {
    throw DROPPED;
  }
};
