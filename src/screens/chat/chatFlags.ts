import {type Listed, messageAt} from '@/stores/messages/conversation';
import {checkIfLastFreeMessage} from './helpers/checkIfLastFreeMessage';

type Facts = Listed & {
  allMessagesLoaded: boolean;
  /** All contacts are loaded, and this member is not among them. */
  hasNoContact: boolean;
  isOrvelChat: boolean;
  /** A partner or an AI companion: the member may write on without an answer. */
  isUnlimited: boolean;
};

/** What kind of chat this is. One whose first page is still on its way is neither empty nor new. */
export const chatFlags = ({allMessagesLoaded, hasNoContact, isOrvelChat, ...chat}: Facts) => {
  const count = chat.messagesIds.length;
  const newestMessage = messageAt(chat, 0);
  const oldest = messageAt(chat, -1);
  const isAllListed = allMessagesLoaded || hasNoContact;
  return {
    isEmptyChat: isAllListed && count === 0,
    isNewChat: isAllListed && !isOrvelChat && count <= 1 && !newestMessage?.outgoing,
    isReceivedFlashMessage: Boolean(oldest && !oldest.outgoing && oldest.meta.isFlashMessage),
    isLastFreeMessage: !chat.isUnlimited && checkIfLastFreeMessage(chat),
  };
};
