import type {ChatMessage} from '@/stores/messages/chatMessage';

/** What a viewer finds a message's photo or video by. */
export const mediumOf = ({sender, recipient, content, _source}: ChatMessage) => ({
  senderId: sender,
  recipientId: recipient,
  basename: content,
  _source,
});

/** 0 is a time too: once, for as long as the member likes. */
export const isOneView = ({meta}: ChatMessage) =>
  meta.deleteAfter !== undefined && meta.deleteAfter !== null;

/** The same for a medium that may disappear once its recipient has seen it. */
export const viewerParams = (message: ChatMessage) => ({
  ...mediumOf(message),
  shouldSendDisappearRequest: !message.outgoing && isOneView(message),
  messageTag: message.tag,
  messageId: message.id,
  messageMeta: message.meta,
});
