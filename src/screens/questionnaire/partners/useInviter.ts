import {useEffect, useState} from 'react';
import {switchMap} from 'rxjs';
import type {User} from '@/api/adapters';
import {finished} from '@/core/flux';
import {safeSubscribe} from '@/core/streams';
import {withLayoutAnimation} from '@/core/utilities/withLayoutAnimation';
import {within} from '@/core/within';
import {useEffectEvent} from '@/hooks/useEffectEvent';
import {isDeadInvitation} from '@/services/partners/InviteLinkChecker';
import {PartnerInviteLinkChecker} from '@/services/partners/PartnerInviteLinkChecker';
import {dropInvitation, readInvitation} from '@/services/partners/partnerInvitation';
import {context} from '@/stores/context';

const LONGEST_WAIT = 3000;

/** An invitation whose inviter merely does not load is kept: the application offers it later. */
const loadInviter = async () => {
  const {userId} = await readInvitation();
  if (!userId) {
    return undefined;
  }
  const {actions, selectors} = context.users;
  if (!selectors.users[userId]) {
    await within(
      LONGEST_WAIT,
      finished(done => actions.fetchUser(userId, done)),
    ).catch(error => (isDeadInvitation(error) ? dropInvitation() : undefined));
  }
  return selectors.users[userId];
};

/** Who sent the stored invitation. `onMissing` runs when there is nobody to show, at once or later. */
export const useInviter = (onMissing: () => void) => {
  const [inviter, setInviter] = useState<User>();
  const show = useEffectEvent((user?: User) =>
    user ? withLayoutAnimation(setInviter)(user) : onMissing(),
  );
  useEffect(() => {
    // Each check may have removed the invitation, or have found another one in its place.
    const inviter$ = PartnerInviteLinkChecker.shared().linkAvailable$.pipe(switchMap(loadInviter));
    const subscription = safeSubscribe(inviter$, user => show(user));
    return () => subscription.unsubscribe();
  }, []);
  return inviter;
};
