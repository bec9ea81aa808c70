/*
 * Reacts to two realtime events about partner links. Either one reloads the member's partner codes
 * and profile, and an applied code can also open a modal about the other person. Nothing is
 * followed until `start` runs, and both subscriptions end with the one passed to it.
 */
import type {Subscription} from 'rxjs';
import {UserTagType} from '@/api/enumerations';
import {EventsInbox} from '@/api/realtime/EventsInbox';
import {WsEventType} from '@/api/realtime/wsEventType';
import {singleton} from '@/core/singleton';
import {safeSubscribe} from '@/core/streams';
import {afterFetch} from '@/navigation/links/members';
import {NavigationService} from '@/navigation/NavigationService';
import {AppRoutes} from '@/navigation/routes';
import {context} from '@/stores/context';
import {untilAnswered} from '@/stores/shared/untilAnswered';

const refreshPartners = () => {
  untilAnswered(done => context.benefits.actions.getPartnerInviteCodes(done), {
    name: 'partner codes',
  });
  context.user.profile.actions.get();
};

const announce = (inviterId: string, guestId: string) => {
  // The member may be on either side of the link: with holder 7 and guest 9, member 7 sees a modal
  // about 9, and member 9 sees one about 7.
  const isInviter = inviterId === context.identity.selectors.userId;
  const userId = isInviter ? guestId : inviterId;
  const route = isInviter ? AppRoutes.PartnerAcceptedModal : AppRoutes.PartnersWithUserModal;
  const open = () => NavigationService.navigate(route, {userId});
  if (context.users.selectors.users[userId]) {
    open();
  } else {
    afterFetch(userId, open);
  }
};

/** Follows the member's partners as they come and go, and announces a new one. */
export class PartnerInviteCodeListenerService {
  static readonly shared = singleton(() => new PartnerInviteCodeListenerService());

  start(subscription: Subscription) {
    const inbox = EventsInbox.shared();
    subscription.add(
      safeSubscribe(inbox.events(WsEventType.PartnerInviteCodeApplied), link => {
        refreshPartners();
        // The refresh above happens regardless; only the modal is held back until this tag is
        // there.
        if (context.user.tags.selectors.tags.includes(UserTagType.OnboardingComplete)) {
          // `announce` compares ids strictly, so both must be strings.
          announce(String(link['holder-id']), String(link['user-id']));
        }
      }),
    );
    subscription.add(
      safeSubscribe(inbox.events(WsEventType.PartnerInviteCodeRemoved), refreshPartners),
    );
  }
}
