import {Redevu, RedevuEvents} from '@/analytics';
import {getChatIdPair} from '@/core/utilities/getChatIdPair';
import {getUserId} from '@/stores/identity/getUserId';
import {cardGameState} from './cardGameState';

const VIEWS_APART = 1000;

let cardText: string | null = null;
let inviteViewedAt = Date.now();

const chatIdOf = (me: string, userId: string) => {
  const {lower, higher} = getChatIdPair(me, userId);
  return `${lower}:${higher}`;
};

/** An event that comes after its chat was left names no chat, and never the one that is open now. */
const tracker =
  (event: RedevuEvents, recipient: 'me' | 'partner', {withCardText = false} = {}) =>
  (userId: string, extra?: {text: string} | {message_id: string}) => {
    const me = getUserId();
    const partner = cardGameState.with(userId).chatUserId;
    Redevu.trackEvent(event, {
      chat_id: partner && chatIdOf(me, partner),
      recipient_id: recipient === 'me' ? me : partner,
      ...(withCardText && {text: partner && cardText}),
      ...extra,
    });
  };

const trackInviteViewed = tracker(RedevuEvents.CardGameInviteViewed, 'me');

/** Each event is told the other member of its chat. */
export const cardGameTracker = {
  /** The question that the member is dealing with. */
  setCardText: (text: string | null) => {
    cardText = text;
  },
  trackInviteSent: tracker(RedevuEvents.CardGameInviteSent, 'partner'),
  trackInviteViewed: (userId: string) => {
    if (Date.now() - inviteViewedAt > VIEWS_APART) {
      inviteViewedAt = Date.now();
      trackInviteViewed(userId);
    }
  },
  trackInviteAccepted: tracker(RedevuEvents.CardGameInviteAccepted, 'me'),
  trackInviteCanceled: tracker(RedevuEvents.CardGameInviteCanceled, 'me'),
  trackQuestionSent: tracker(RedevuEvents.CardGameQuestionSent, 'partner'),
  trackQuestionViewed: tracker(RedevuEvents.CardGameQuestionViewed, 'me'),
  trackQuestionAnswered: tracker(RedevuEvents.CardGameQuestionAnswered, 'partner', {
    withCardText: true,
  }),
  trackQuestionSkipped: tracker(RedevuEvents.CardGameQuestionSkipped, 'me', {withCardText: true}),
  trackGameEnded: tracker(RedevuEvents.CardGameEnded, 'me'),
};
