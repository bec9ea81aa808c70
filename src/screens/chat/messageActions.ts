// What the menu of a message and the header of a selected one can do with it.
import {Redevu, RedevuEvents} from '@/analytics';
import {copyText} from '@/components/copyText';
import {editMessageState, type SelectedMessage, selectedMessageState} from '@/core/state';
import {useObservable} from '@/hooks/useObservable';
import {context} from '@/stores/context';
import {type ChatMessage, isUndelivered} from '@/stores/messages/chatMessage';
import {chatParams} from './helpers/trackToRedevu';

export const peerOf = ({outgoing, recipient, sender}: ChatMessage) =>
  outgoing ? recipient : sender;

export const trackMenu = (event: RedevuEvents, message: ChatMessage) =>
  Redevu.trackEvent(event, {...chatParams(peerOf(message)), type: message.type});

export const copyMessage = (message: ChatMessage, text = message.content) => {
  copyText(text);
  trackMenu(RedevuEvents.ChatMessageLongTapMenuClickCopy, message);
};

export const editMessage = (message: ChatMessage) => {
  editMessageState.setState({messageTag: message.tag, messageText: message.content});
  trackMenu(RedevuEvents.ChatMessageLongTapMenuClickEdit, message);
};

export const deleteMessage = (message: ChatMessage) => {
  const {actions} = context.messages;
  const userId = peerOf(message);
  if (isUndelivered(message)) {
    // Nobody else has it. Deleted on the server, it would stand here as one to be paid for.
    actions.discardMessage({userId, tag: message.tag});
  } else {
    actions.deleteMessage({userId, messageTag: message.tag});
  }
  trackMenu(RedevuEvents.ChatMessageLongTapMenuClickDelete, message);
};

export const deselectMessage = () => selectedMessageState.setState(undefined);

export const useSelectedMessage = () =>
  useObservable(() => selectedMessageState.state$, [], selectedMessageState.state) as
    | SelectedMessage<ChatMessage>
    | undefined;
