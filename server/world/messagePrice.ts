import {CardGameAction, UserTagType} from '@/api/enumerations';
import type {ServerMessageMeta} from '@/api/records';
import {PackageId} from './catalogue';
import type {WorldMember} from './members';
import type {World} from './World';

/** So many own messages in a row are free; the next ones cost until the other member answers. */
const FREE_IN_A_ROW = 7;
const FREE_TO_COMPANION = 10;

/** Moves of the card game and notices of held-back videos are free and no answer to anything. */
export const isCounted = ({game, isVideoTry}: ServerMessageMeta = {}) =>
  !isVideoTry && (!game || game.action === CardGameAction.Answer);

/** What a message costs its sender. */
export const messagePrice = (
  {relations, purse, members, dialogs}: World,
  sender: WorldMember,
  recipient: string,
  meta?: ServerMessageMeta,
): number => {
  const isFree = !isCounted(meta) || meta?.game || sender.partners.has(recipient);
  if (isFree || members.get(recipient)?.isAi) {
    return 0;
  }
  const dialog = dialogs.find(sender.id, recipient);
  if (!dialog?.isKnown && !relations.isMatch(sender.id, recipient)) {
    const isWelcome = sender.gender === 'fem' || relations.likes(recipient, sender.id);
    return isWelcome ? 0 : purse.price(PackageId.FlashMessage);
  }
  const unanswered = dialog?.unansweredOf(sender.id) ?? 0;
  return unanswered < FREE_IN_A_ROW ? 0 : purse.price(PackageId.FollowUp);
};

/** Companions take a number of messages from everybody, and the rest from subscribers. */
export const isOpenToMessages = ({dialogs}: World, companion: WorldMember, sender: WorldMember) =>
  sender.tags.has(UserTagType.Subscription) ||
  (dialogs.find(sender.id, companion.id)?.deliveredBy(sender.id) ?? 0) < FREE_TO_COMPANION;
