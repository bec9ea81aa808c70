import {useEffect, useState} from 'react';
import {filter, switchMap} from 'rxjs';
import type {ApiError} from '@/api';
import type {User} from '@/api/adapters';
import {Flux, finished} from '@/core/flux';
import {safeSubscribe} from '@/core/streams';
import {withLayoutAnimation} from '@/core/utilities/withLayoutAnimation';
import {within} from '@/core/within';
import {useEffectEvent} from '@/hooks/useEffectEvent';
import {PartnerInviteLinkChecker} from '@/services/partners/PartnerInviteLinkChecker';
import {dropInvitation, readInvitation} from '@/services/partners/partnerInvitation';
import {context} from '@/stores/context';

const LONGEST_WAIT = 3000;

const NOT_FOUND = 404;

/** Why there is nobody to show. */
export type NoInviter = 'not-invited' | 'deleted' | 'not-loaded';

/** An invitation whose inviter merely does not load is kept: the application offers it later. */
const loadInviter = async (): Promise<User | NoInviter> => {
  const {userId} = await readInvitation();
  if (!userId) {
    return 'not-invited';
  }
  const {actions, selectors} = context.users;
  try {
    if (!selectors.users[userId]) {
      await within(
        LONGEST_WAIT,
        finished(done => actions.fetchUser(userId, done)),
      );
    }
  } catch (error) {
    if ((error as ApiError).status === NOT_FOUND) {
      await dropInvitation();
      return 'deleted';
    }
  }
  return selectors.users[userId] ?? 'not-loaded';
};

/** Who sent the stored invitation. `onMissing` runs when there is nobody to show, at once or later. */
export const useInviter = (onMissing: (reason: NoInviter) => void) => {
  const [inviter, setInviter] = useState<User>();
  const show = useEffectEvent((found: User | NoInviter) =>
    typeof found === 'string' ? onMissing(found) : withLayoutAnimation(setInviter)(found),
  );
  useEffect(() => {
    // Each check may have removed the invitation, or have found another one in its place.
    const inviter$ = PartnerInviteLinkChecker.shared().linkAvailable$.pipe(
      switchMap(loadInviter),
      filter(Flux.shared().followMember()),
    );
    const subscription = safeSubscribe(inviter$, found => show(found));
    return () => subscription.unsubscribe();
  }, []);
  return inviter;
};
