/*
 * Joins the contacts store, the subscription and the waiting list tag into the values a chat list
 * draws from. Refreshing empties the channel's messages, fetches the contacts and then has the
 * channel loaded again, while the hook itself fetches contacts anew when the subscription changes.
 */
import {useCallback} from 'react';
import {Redevu, RedevuEvents} from '@/analytics';
import {LoadState, WaitListTag} from '@/api/enumerations';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {finished} from '@/core/flux';
import {useFocusEffect} from '@/hooks/navigation';
import {useIsSubscriber, useWaitingListTag} from '@/hooks/tags';
import {useAction} from '@/hooks/useAction';
import {useOnChange} from '@/hooks/useOnChange';
import {useStore} from '@/hooks/useStore';
import {OrvelChatMessagesLoaderService} from '@/services/officialChannel/OrvelChatMessagesLoaderService';
import {context} from '@/stores/context';

const reload = async () => {
  context.orvelChat.actions.resetMessages();
  // The channel was emptied just above, so its reload is triggered even if fetching the contacts
  // fails. The failure still passes through `finally` and reaches the alert.
  await finished(done => context.contacts.actions.fetchContacts(done)).finally(() =>
    OrvelChatMessagesLoaderService.shared().triggerMessagesReload(),
  );
};

export const useChatsList = () => {
  const {store, actions} = context.contacts;
  const liveIds = useStore(store, state => state.contactsIds);
  const deletedIds = useStore(store, state => state.deletedContactsIds);
  const isLoaded = useStore(store, state => state.loadState === LoadState.Fulfilled);
  const isComplete = useStore(store, state => state.isComplete);
  const isSubscriber = useIsSubscriber();
  const waitingListTag = useWaitingListTag();
  const {run: refresh, isRunning} = useAction(reload, () => showSomethingWentWrongAlert());
  const count = liveIds.length + deletedIds.length;

  // What the server shows of the last messages depends on the subscription.
  useOnChange(isSubscriber, before => {
    // A change from or to undefined is not a change of subscription: undefined to true fetches
    // nothing, false to true does.
    if (before !== undefined && isSubscriber !== undefined) {
      actions.fetchContacts();
    }
  });

  useFocusEffect(
    useCallback(() => {
      // The callback depends on the count, so a changed count reports again while the screen has
      // focus.
      if (isLoaded) {
        Redevu.trackEventLazy(RedevuEvents.ChatsListShowPage, {chats_count: count});
      }
    }, [isLoaded, count]),
  );

  return {
    userIds: liveIds.concat(deletedIds),
    isEmpty: isLoaded && count === 0,
    hasFailed: isLoaded && !isComplete,
    isInModeration: !isSubscriber && waitingListTag === WaitListTag.InProgress,
    isRefreshing: isRunning,
    refresh,
  };
};
