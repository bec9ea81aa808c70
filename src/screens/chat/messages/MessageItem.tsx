import {memo} from 'react';
import {LabelText} from '@/components/texts';
import type {ChatMessage} from '@/stores/messages/chatMessage';

type MessageItemProps = {
  message: ChatMessage;
  name?: string;
  isAIUser: boolean;
  isOrvelChat: boolean;
  /** It is the newest. */
  isLastMessage: boolean;
  /** It is the only one. */
  isFirstMessage: boolean;
  nextMessage?: ChatMessage;
  nextCardMessage?: ChatMessage;
  nextAnswerMessage?: ChatMessage;
  previousCardMessage?: ChatMessage;
};

export const MessageItem = memo(({message}: MessageItemProps) => (
  <LabelText text={message.content} />
));
