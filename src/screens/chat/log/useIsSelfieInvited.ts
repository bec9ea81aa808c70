import {useState} from 'react';
import {ApiMessageDeliveryStatus} from '@/api/enumerations';
import {useSelector} from '@/hooks/useSelector';
import {context} from '@/stores/context';
import {type Listed, messageAt} from '@/stores/messages/conversation';

const hasIncomingOrSelfie = ({messages, messagesIds}: Listed) =>
  messagesIds.some(tag => {
    const message = messages.get(tag);
    return message && (!message.outgoing || message.meta.isSelfie);
  });

/**
 * Whether the invitation to send a selfie stands under the member's first message. A selfie or an
 * answer ends it, also one that is deleted later; a selfie that did not go out brings it back.
 */
export const useIsSelfieInvited = (chat: Listed, isAIUser: boolean) => {
  const hasError = Boolean(useSelector(context.messages.selectors, 'error'));
  const newest = messageAt(chat, 0);
  const isUnpaid = newest?.outgoing && newest.status === ApiMessageDeliveryStatus.Unpaid;
  const [wasFound, setWasFound] = useState(false);
  const isFound = (wasFound && !hasError && !isUnpaid) || hasIncomingOrSelfie(chat);
  if (isFound !== wasFound) {
    setWasFound(isFound);
  }
  if (isAIUser || !newest) {
    return false;
  }
  return chat.messagesIds.length === 1 ? newest.outgoing : !isFound;
};
