import {useIsFocused, useNavigation} from '@react-navigation/native';
import {useEffect} from 'react';
import {asapScheduler, observeOn, pairwise, startWith} from 'rxjs';
import {MessagesError} from '@/api/adapters';
import {safeSubscribe} from '@/core/streams';
import {withLayoutAnimation} from '@/core/utilities/withLayoutAnimation';
import {useEffectEvent} from '@/hooks/useEffectEvent';
import type {RouteParams} from '@/navigation/routeParams';
import {PopupProvider} from '@/services/popups/PopupProvider';
import {popup} from '@/services/popups/popup';
import {context} from '@/stores/context';
import type {ChatMessage} from '@/stores/messages/chatMessage';
import {isSwitchingOff} from './modals/useSwitchOff';
import {SafeModeOnModalType} from './SafeModeOnModalType';
import {isEditStopped, isStop, stoppedMessages} from './stoppedMessages';
import {SafeModeType} from './useSafeModeState';

type Chat = {
  userId: string;
  name?: string;
  safeModeType: SafeModeType;
  setHideSafeModeReminder: (isHidden: boolean) => void;
};

const showDisableAndSendSafeModeModal = (params: RouteParams['DisableAndSendSafeModeModal']) =>
  popup('DisableAndSendSafeModeModal', params);
const showSafeModeOnModal = (params: RouteParams['SafeModeOnModal']) =>
  popup('SafeModeOnModal', params);
const showShowFaceModal = (params: RouteParams['ShowFaceModal']) => popup('ShowFaceModal', params);

/**
 * Explains the messages that were stopped in this chat. A photo is judged seconds after its send, so
 * its record waits until the member looks at its chat: the offer must name the right person.
 */
export const useExplicitContentHandler = (chat: Chat) => {
  const {userId, name, safeModeType, setHideSafeModeReminder} = chat;
  const navigation = useNavigation();
  const isFocused = useIsFocused();

  const remove = (message?: ChatMessage) =>
    message && context.messages.actions.removeMessage({userId, tag: message.tag});

  /** She may have written several before safe mode was off; none needs an offer of its own then. */
  const sendStopped = () => {
    const {store, actions} = context.messages;
    for (const {message, errorType} of stoppedMessages(store.getState(), userId).reverse()) {
      if (errorType === MessagesError.ExplicitContent) {
        actions.resendMessage({userId, message, safeModeEnabled: false});
      }
    }
  };

  const offerToDisable = (message?: ChatMessage) => {
    const {selectors} = context.messages;
    const onClose = () => {
      remove(message);
      withLayoutAnimation(setHideSafeModeReminder)(false);
    };
    // An offer that misses its turn is made again when she comes back to the chat.
    const isWanted = () =>
      navigation.isFocused() &&
      (!message || isStop(selectors.errorsByMessageTag[message.tag]?.errorType));
    const offer = showDisableAndSendSafeModeModal({
      name,
      userId,
      onSuccess: sendStopped,
      onClose,
    });
    PopupProvider.showPopup(offer, isWanted);
  };

  /** Without a message it was an edit. */
  const explainExplicit = (message?: ChatMessage) => {
    if (safeModeType === SafeModeType.My) {
      offerToDisable(message);
    } else {
      PopupProvider.showPopup(showSafeModeOnModal({type: SafeModeOnModalType.Warning, name}));
      remove(message);
    }
  };

  const handle = useEffectEvent((hasEditStopped: boolean, handled: Set<string>) => {
    const {store, actions} = context.messages;
    if (hasEditStopped) {
      explainExplicit();
    }
    for (const {message, errorType} of stoppedMessages(store.getState(), userId)) {
      // She may have closed the offer, whose result decides about the message.
      if (handled.has(message.tag) || isSwitchingOff(userId)) {
        continue;
      }
      handled.add(message.tag);
      if (errorType === MessagesError.NoFace) {
        PopupProvider.showPopup(showShowFaceModal({userId, messageId: message.id}));
        remove(message);
      } else {
        explainExplicit(message);
      }
    }
    if (isStop(store.getState().error)) {
      actions.resetError();
    }
  });

  useEffect(() => {
    if (!isFocused) {
      return;
    }
    const {store} = context.messages;
    const changes$ = store
      .rxState()
      .pipe(startWith(store.getState()), pairwise(), observeOn(asapScheduler));
    const handled = new Set<string>();
    const watch = safeSubscribe(changes$, ([before, now]) =>
      handle(isEditStopped(before, now), handled),
    );
    return () => watch.unsubscribe();
  }, [isFocused, userId]);
};
