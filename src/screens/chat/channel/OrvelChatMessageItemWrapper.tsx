import {memo} from 'react';
import {useStore} from '@/hooks/useStore';
import {context} from '@/stores/context';
import type {ChatMessage} from '@/stores/messages/chatMessage';
import {OrvelChatMessageItem} from './OrvelChatMessageItem';
import {messageToOrvelChatMessage} from './postParts';

/** A row of the official channel: the post that its message names, once that is loaded. */
export const OrvelChatMessageItemWrapper = memo(({message}: {message: ChatMessage}) => {
  const {channelMessageId: id, tag} = message;
  const named = useStore(context.orvelChat.store, ({messages}) => (id ? messages[id] : undefined));
  const post = id ? named : messageToOrvelChatMessage(message);
  // The key keeps a video's position and a running purchase out of the next post of a recycled row.
  return post && <OrvelChatMessageItem key={tag} message={message} orvelChatMessage={post} />;
});
