import {MessageType} from '@/api/adapters';
import type {ChatMessage} from '@/stores/messages/chatMessage';
import type {Listed} from '@/stores/messages/conversation';

const UNANSWERED_BEFORE_LAST = 6;

const isCounted = ({type, meta}: ChatMessage) =>
  type !== MessageType.VideoTry && (meta.game?.action ?? 'answer') === 'answer';

/** Whether the next message is the last that the member may send before the other one answers. */
export const checkIfLastFreeMessage = ({messagesIds, messages}: Listed) => {
  let unanswered = 0;
  for (const tag of messagesIds) {
    const message = messages.get(tag);
    if (!message?.outgoing || unanswered > UNANSWERED_BEFORE_LAST) {
      break;
    }
    unanswered += isCounted(message) ? 1 : 0;
  }
  return unanswered === UNANSWERED_BEFORE_LAST;
};
