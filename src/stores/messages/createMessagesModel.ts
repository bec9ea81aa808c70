/*
 * Keeps the chats by user id and brings together what changes them: results of actions, realtime
 * events about known messages or safe mode, and new messages. The first two pass through handlers
 * that give the next state. Screens follow one chat through a stream that also counts its readers,
 * and when the last has gone the chat is handed to `withLeftChat`.
 */
import {distinctUntilChanged, map} from 'rxjs';
import {realtimeEvents} from '@/api/realtime/realtimeEvents';
import {WsEventType} from '@/api/realtime/wsEventType';
import {byValue, defineModel, Flux, selectorsOf} from '@/core/flux';
import {countReaders} from './countReaders';
import {createMessagesActions} from './createMessagesActions';
import {receiveMessage} from './messageArrival';
import {
  initialMessagesState,
  withBoughtMessage,
  withCardGame,
  withDeletion,
  withEdit,
  withLeftChat,
  withLoading,
  withoutMessage,
  withoutMessages,
  withReadMessage,
  withReadMessages,
  withSafeMode,
} from './messagesState';
import {withRemoved, withSafeModeEvent, withSeen, withUpdated} from './receiving';
import {withSendStep} from './sendSteps';

export const MessagesModel = defineModel({
  name: 'messages',
  state: initialMessagesState,
  actions: createMessagesActions,
  on: {
    sendMessage: withSendStep,
    sendMedia: withSendStep,
    resendMessage: withSendStep,
    fetchMessages: withLoading,
    editMessage: withEdit,
    deleteMessage: withDeletion,
    // Without a user id there is no chat to empty, so the state stays the same.
    deleteAllMessages: (state, who) => (who ? withoutMessages(state, who) : state),
    buyMessage: withBoughtMessage,
    markAsRead: withReadMessage,
    // Picks the same side of the chat as the action does when it tells the server: incoming
    // messages, not the member's own.
    readAllIncomingUnreadMessages: (state, {userId}) =>
      withReadMessages(state, userId, ({outgoing}) => !outgoing),
    removeMessage: withoutMessage,
    discardMessage: withoutMessage,
    getSafeModeState: withSafeMode,
    disableSafeMode: withSafeMode,
    getCardGameState: withCardGame,
    resetError: () => ({error: undefined}),
  },
  loads: {getSafeModeState: ({users}, {userId}) => users[userId]?.safeModeEnabled},
  events: {
    [WsEventType.MessagesSeen]: withSeen,
    [WsEventType.MessageUpdated]: withUpdated,
    [WsEventType.MessagesRemoved]: withRemoved,
    [WsEventType.SafeModeUpdated]: withSafeModeEvent,
  },
  // New messages take another way than the events above: `receiveMessage` gets the store itself
  // instead of returning a next state. The listener does not depend on a chat being open.
  onCreated: ({store}) => {
    realtimeEvents.addListener(WsEventType.Message, message => receiveMessage(store, message));
  },
});

/** The messages of the member's chats. */
export const createMessagesModel = () => {
  const {store, actions} = Flux.shared().get(MessagesModel);
  // Made once for the model, because the counts live in it. One made for each stream would know a
  // single reader and report the chat as left while another screen still reads it. With two
  // readers, the first to go leaves a count of 1 and nothing happens.
  const whileRead = countReaders(userId => store.setState(state => withLeftChat(state, userId)));
  const conversationWith = (userId: string) => store.getState().users[userId];
  const selectors = selectorsOf(store, {
    error: byValue(state => state.error),
    errorsByMessageTag: byValue(state => state.errorsByMessageTag),
    uploadProgress: byValue(state => state.uploadProgress),
  });
  return {
    store,
    actions,
    selectors: Object.assign(selectors, {
      getConversation: conversationWith,
      /**
       * What a chat's screen reads: a new record at each change of this chat, and only then. Older
       * pages stay in memory for as long as somebody does.
       */
      getConversation$: (userId: string) =>
        whileRead(
          userId,
          store.rxState().pipe(
            map(({users}) => users[userId]),
            distinctUntilChanged(),
          ),
        ),
      /** Until it is known, safe mode counts as on here and as off in the stream. */
      getSafeModeEnabled: (userId: string) => conversationWith(userId)?.safeModeEnabled ?? true,
      // Unknown and off look alike to a reader, so a flag that loads as false emits nothing new,
      // while true does.
      getSafeModeEnabled$: (userId: string) =>
        store.rxState().pipe(
          map(({users}) => users[userId]?.safeModeEnabled ?? false),
          distinctUntilChanged(),
        ),
    }),
  };
};
