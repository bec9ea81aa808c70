import {type ApiError, api, axiosErrorAdapter} from '@/api';
import {MessagesError, MessageType} from '@/api/adapters';
import type {ServerMessageMeta} from '@/api/records';
import {type Dispatch, Flux} from '@/core/flux';
import {ignoreFailure} from '@/core/guard';
import {checkIfTextContainsStopPhrase} from '@/core/utilities/stopWords';
import {context} from '../context';
import {fromRequest} from '../shared/fromRequest';
import type {ChatMessage} from './chatMessage';
import {fetchPage} from './fetchPage';
import {MESSAGES_PAGE, type MessagesChange, unreadIn} from './messagesState';
import {type MediaToSend, type MessageToSend, resend, sendMedia, sendText} from './sending';

type Who = {userId: string};
type Which = Who & {tag: string};
type Change = Dispatch<MessagesChange | undefined, ApiError>;
type SafeMode = Who & {enabled: boolean};

const conversationWith = (userId: string) => context.messages.store.getState().users[userId];
const messageOf = (userId: string, tag: string) => conversationWith(userId)?.messages.get(tag);
const dialogWith = (userId: string, id?: number | string) =>
  api.dialogs.messages(api.userId, userId, id);

const isIncoming = ({outgoing}: ChatMessage) => !outgoing;

export const createMessagesActions = () => ({
  sendMessage: (message: MessageToSend) => (dispatch: Change) => sendText(message, dispatch),
  /** Does nothing without a file. */
  sendMedia: (media: MediaToSend) => (dispatch: Change) => sendMedia(media, dispatch),
  /** Sends a message again that did not go out. */
  resendMessage:
    (again: Who & {message: ChatMessage; safeModeEnabled?: boolean}) => (dispatch: Change) =>
      resend(again, dispatch),

  /** `omit` is the number of listed messages. Completes when it starts and with the answer. */
  fetchMessages:
    ({userId, omit = 0}: Who & {omit?: number}) =>
    (dispatch: Change) => {
      dispatch({userId, isLoading: true});
      fetchPage(userId, omit).then(
        page => dispatch({userId, isLoading: false, isNewest: omit === 0, ...page}),
        error => dispatch({userId, isLoading: false}, axiosErrorAdapter(error)),
      );
    },

  /** Fetches what has come since the chat was last loaded. */
  reloadMessages:
    ({userId}: Who) =>
    async (dispatch: Change) => {
      const known = new Set(conversationWith(userId)?.messagesIds);
      const isWanted = Flux.shared().followMember();
      try {
        for (let omit = 0; known.size > 0 && isWanted(); omit += MESSAGES_PAGE) {
          const {messages, allMessagesLoaded} = await fetchPage(userId, omit);
          const added = messages.filter(({tag}) => !known.has(tag));
          if (added.length > 0) {
            dispatch({userId, messages: added, allMessagesLoaded});
          }
          if (added.length < MESSAGES_PAGE) {
            return;
          }
        }
      } catch (error) {
        dispatch(undefined, axiosErrorAdapter(error));
      }
    },

  editMessage:
    (edit: Who & {messageTag: string; content: string; safeModeEnabled?: boolean}) =>
    (dispatch: Change) => {
      const {userId, messageTag, content, safeModeEnabled} = edit;
      const message = messageOf(userId, messageTag);
      if (!message || message.content === content) {
        return;
      }
      if (
        safeModeEnabled &&
        checkIfTextContainsStopPhrase(content, context.constants.selectors.dialogStopWords)
      ) {
        dispatch({failure: {error: MessagesError.ExplicitContent}});
        return;
      }
      const meta = {...message.meta, edited: true};
      const request = dialogWith(userId, message.id).patch({text: content, meta});
      fromRequest(request, () => ({userId, messages: [{...message, content, meta}]}))(dispatch);
    },

  deleteMessage:
    ({userId, messageTag}: Who & {messageTag: string}) =>
    (dispatch: Change) => {
      const message = messageOf(userId, messageTag);
      if (!message) {
        return;
      }
      const meta = {...message.meta, deletedBy: api.userId};
      const deleted = {...message, type: MessageType.Deleted, meta};
      const request = dialogWith(userId, message.id).patch({meta});
      fromRequest(request, () => ({userId, messages: [deleted]}))(dispatch);
    },

  deleteAllMessages: ({userId}: Who) =>
    fromRequest(dialogWith(userId).deleteAll(), () => ({userId})),

  /** Buys a message that the other member has put a price on. */
  buyMessage:
    ({userId, tag}: Which) =>
    (dispatch: Dispatch<Which | undefined, {success: boolean}>) => {
      const id = messageOf(userId, tag)?.id;
      if (!id) {
        return;
      }
      const fail = () => dispatch(undefined, {success: false});
      api.dialogs
        .messagesBuy(userId, api.userId, id)
        .post()
        .then(({data}) => {
          if (!data?.Success) {
            return fail();
          }
          dispatch({userId, tag}, {success: true});
          context.contacts.actions.updateContactMessageCost({userId});
        }, fail);
    },

  markAsRead:
    ({userId, tag}: Which) =>
    (dispatch: Dispatch<Which>) => {
      dispatch({userId, tag});
      tellRead(userId, messageOf(userId, tag)?.id);
    },

  readAllIncomingUnreadMessages:
    ({userId}: Who) =>
    (dispatch: Dispatch<Who>) => {
      const conversation = conversationWith(userId);
      if (conversation?.messagesIds.length) {
        unreadIn(conversation, isIncoming)
          .filter(({read}) => !read)
          .forEach(({id}) => tellRead(userId, id));
        dispatch({userId});
      }
    },

  /** The member has opened a medium that does not stay. */
  sendMediaDisappear: (
    opened: Who & {messageId: number | string; messageMeta: ServerMessageMeta},
  ) => {
    const {userId, messageId, messageMeta} = opened;
    const {disappear} = dialogWith(userId, messageId).media;
    const request = disappear.patch({meta: {...messageMeta, reference: null}});
    return fromRequest(request, () => undefined);
  },

  getSafeModeState: ({userId}: Who) =>
    fromRequest(api.dialogs.safeMode(api.userId, userId).get(), ({data}) => ({
      userId,
      enabled: data.enabled,
    })),

  /** Callers read the stored flag to learn whether it worked. */
  disableSafeMode:
    ({userId}: Who) =>
    (dispatch: Dispatch<SafeMode>) => {
      api.dialogs
        .safeMode(api.userId, userId)
        .put({enabled: false})
        .then(
          () => dispatch({userId, enabled: false}),
          () => dispatch({userId, enabled: true}),
        );
    },

  getCardGameState: ({userId}: Who) =>
    fromRequest(api.dialogs.game.state(api.userId, userId).get(), ({data}) => ({
      userId,
      cardGameState: data,
    })),

  removeMessage: (which: Which) => (dispatch: Dispatch<Which>) => dispatch(which),
  resetError: () => (dispatch: Dispatch<void>) => dispatch(),
});

const tellRead = (userId: string, id: number | string | undefined) => {
  if (id) {
    dialogWith(userId, id).put({read: true}).catch(ignoreFailure);
  }
};
