import type {StyleProp, ViewStyle} from 'react-native';
import type {ChatMessage} from '@/stores/messages/chatMessage';

/** What the view of every kind of message is given. */
export type MessageViewProps = {
  message: ChatMessage;
  messageDisplayDate: string;
  showDeliveryStatus: boolean;
  /** Dims a message that has not gone out. */
  style?: StyleProp<ViewStyle>;
  /** The other member's. */
  name?: string;
  isAIUser?: boolean;
  /** It is the newest. */
  isLastMessage?: boolean;
  /** It is the only one. */
  isFirstMessage?: boolean;
};
