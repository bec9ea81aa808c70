import {useEffect, useRef} from 'react';
import {logFailure} from '@/core/guard';
import {Persistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {useCurrentUserId} from '@/hooks/member';
import {useEffectEvent} from '@/hooks/useEffectEvent';
import {NavigationService} from '@/navigation/NavigationService';
import type {RouteParams} from '@/navigation/routeParams';
import {PopupProvider} from '@/services/popups/PopupProvider';
import {popup} from '@/services/popups/popup';
import type {Listed} from '@/stores/messages/conversation';
import type {Peer} from '../useChat';

const showFlashMessageDescriptionModal = (params: RouteParams['FlashMessageDescriptionModal']) =>
  popup('FlashMessageDescriptionModal', params);
const showSelfieVerifiedModal = (params: RouteParams['SelfieVerifiedModal']) =>
  popup('SelfieVerifiedModal', params);

/** Acts once while the chat is mounted, as soon as it is due. `isOpen` is false after its end. */
const useOnceWhen = (isDue: boolean, act: (isOpen: () => boolean) => unknown) => {
  const life = useRef({hasActed: false, isOpen: true});
  const run = useEffectEvent(async () => act(() => life.current.isOpen));
  useEffect(() => {
    const {current} = life;
    current.isOpen = true;
    if (isDue && !current.hasActed) {
      current.hasActed = true;
      run().catch(logFailure("Showing a chat's explanation"));
    }
    return () => {
      current.isOpen = false;
    };
  }, [isDue]);
};

/** Explains AI companions in the first new chat with one. */
export const useAIUserDescriptionModal = ({isAi, name}: Peer, isNewChat: boolean) =>
  useOnceWhen(Boolean(isAi) && isNewChat, async isOpen => {
    const stored = Persistence.shared(PersistenceScopes.Chats);
    const key = PersistenceKeys.AIUserDescriptionModalDisplayed;
    if (!(await stored.loadAsync(key)) && isOpen()) {
      NavigationService.navigate('AIUserDescriptionModal', {name});
      await stored.storeAsync(key, true);
    }
  });

/** Explains a flash message each time its chat is opened, until the member has answered. */
export const useFlashMessageModal = (user: Peer, isUnanswered: boolean, onModalClose: () => void) =>
  // The text names the sender, whose record may come later than their message.
  useOnceWhen(isUnanswered && Boolean(user.userId), isOpen => {
    const params = {name: user.name, genderIdentity: user['gender-identity'], onModalClose};
    PopupProvider.showPopup(showFlashMessageDescriptionModal(params), isOpen);
  });

const newestSelfie = ({messages, messagesIds}: Listed) =>
  messages.get(
    messagesIds.find(tag => {
      const message = messages.get(tag);
      return message?.meta.isSelfie && !message.outgoing;
    }) ?? '',
  );

/** Tells of the other member's selfie, once for each sender. */
export const useSelfieVerifiedModal = (user: Peer, chat: Listed) => {
  const {id: userId, name, isAi} = user;
  const ownId = useCurrentUserId();
  const messageId = isAi ? undefined : newestSelfie(chat)?.id;
  useOnceWhen(messageId !== undefined && Boolean(user.userId), async isOpen => {
    const stored = Persistence.shared(PersistenceScopes.Chats, ownId);
    const key = PersistenceKeys.SelfieVerifiedModalDisplayedForUser;
    const told = await stored.loadAsync(key);
    if (messageId !== undefined && !told?.[userId] && isOpen()) {
      PopupProvider.showPopup(showSelfieVerifiedModal({name, userId, messageId}), isOpen);
      await stored.storeAsync(key, {...told, [userId]: true});
    }
  });
};
