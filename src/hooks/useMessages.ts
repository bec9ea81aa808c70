import {useEffect, useState} from 'react';
import {finished} from '@/core/flux';
import {timeInterval} from '@/core/timeInterval';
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

/** Whoever has looked at an empty chat for so long is told, whatever may still come. */
const LONGEST_SILENCE = 10 * timeInterval.second;

const renewPosts = () => {
  const loader = OrvelChatMessagesLoaderService.shared();
  loader.triggerMessagesReload();
  loader.setShouldReload(true);
};

/**
 * A chat's messages, newest first; the first page is asked for until it comes, unless `shouldFetch`
 * is false. `hasFailed` tells that it does not come, and `reload` asks for it at once.
 */
export const useMessages = (userId: string, isOrvelChat: boolean, shouldFetch = true) => {
  const {selectors} = context.messages;
  const chat = useObservable(
    () => selectors.getConversation$(userId),
    [selectors, userId],
    selectors.getConversation(userId),
  );
  const [attempt, setAttempt] = useState(0);
  const [failed, setFailed] = useState<string>();
  useEffect(() => {
    let isOpen = true;
    const fail = () => isOpen && setFailed(userId);
    const silence = setTimeout(fail, LONGEST_SILENCE);
    const load = () =>
      finished(done => context.messages.actions.fetchMessages({userId}, done)).then(
        () => isOrvelChat && isOpen && renewPosts(),
      );
    if (shouldFetch) {
      untilAnswered(
        done =>
          load().catch(error => {
            fail();
            done(error);
          }),
        {isNeeded: () => isOpen},
      );
    }
    return () => {
      isOpen = false;
      clearTimeout(silence);
    };
  }, [userId, isOrvelChat, shouldFetch, attempt]);
  const {messages, messagesIds, isLoading, allMessagesLoaded} = {...NO_MESSAGES, ...chat};
  const reload = () => {
    setFailed(undefined);
    setAttempt(attempt + 1);
  };
  return {
    messages,
    messagesIds,
    isLoading,
    allMessagesLoaded,
    hasFailed: failed === userId,
    reload,
  };
};
