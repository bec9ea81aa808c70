import {useEffect} from 'react';
import {finished} from '@/core/flux';
import {OrvelChatMessagesLoaderService} from '@/services/officialChannel/OrvelChatMessagesLoaderService';
import {context} from '@/stores/context';
import type {ChatMessage} from '@/stores/messages/chatMessage';
import {IdMap} from '@/stores/shared/IdMap';
import {untilAnswered} from '@/stores/shared/untilAnswered';
import {useObservable} from './useObservable';

const NO_MESSAGES = {
  messages: IdMap.empty<ChatMessage>(),
  messagesIds: [],
  isLoading: false,
  allMessagesLoaded: false,
};

const renewPosts = () => {
  const loader = OrvelChatMessagesLoaderService.shared();
  loader.triggerMessagesReload();
  loader.setShouldReload(true);
};

/** A chat's messages, newest first; the first page is asked for until it comes, unless `shouldFetch` is false. */
export const useMessages = (userId: string, isOrvelChat: boolean, shouldFetch = true) => {
  const {selectors} = context.messages;
  const chat = useObservable(
    () => selectors.getConversation$(userId),
    [selectors, userId],
    selectors.getConversation(userId),
  );
  useEffect(() => {
    let isOpen = true;
    const load = () =>
      finished(done => context.messages.actions.fetchMessages({userId}, done)).then(
        () => isOrvelChat && isOpen && renewPosts(),
      );
    if (shouldFetch) {
      untilAnswered(done => load().catch(done), {isNeeded: () => isOpen});
    }
    return () => {
      isOpen = false;
    };
  }, [userId, isOrvelChat, shouldFetch]);
  const {messages, messagesIds, isLoading, allMessagesLoaded} = {...NO_MESSAGES, ...chat};
  return {messages, messagesIds, isLoading, allMessagesLoaded};
};
