/*
 * Turns what the member does in a chat into requests, and dispatches small values, such as a user
 * id with a tag, from which the model makes its next state. The store knows a message by its tag
 * and the server by its id, so editing, deleting and buying look the message up first and end
 * without a request if it is not listed. Sending and paging are left to their own modules. Where
 * an edit or the emptying of a chat may have worked although its request failed, `unlessDone` gets
 * a check that asks the server.
 */
import {type ApiError, api, axiosErrorAdapter} from '@/api';
import {MessagesError} from '@/api/adapters';
import type {ServerMessageMeta} from '@/api/records';
import {REQUEST_TIME} from '@/api/requestTimes';
import type {Dispatch} from '@/core/flux';
import {ignoreFailure} from '@/core/guard';
import {unlessDone} from '@/core/unlessDone';
import {context} from '../context';
import {fromRequest} from '../shared/fromRequest';
import {loadFirstPage, loadNextPage, loadPage} from '../shared/paging';
import type {ChatMessage} from './chatMessage';
import {type Conversation, countOnServer, MESSAGES_PAGE} from './conversation';
import {type Deletion, type Edit, type Loading, unreadIn, type Which} from './messagesState';
import {pagedChat} from './pagedChat';
import {type MediaToSend, type MessageToSend, resend, sendMedia, sendText} from './sending';
import type {SendStep} from './sendSteps';
import {settledMessages} from './settledMessages';
import {areStopPhrasesKnown, hasStopPhrase, loadStopPhrases} from './stopPhrases';

type Who = {userId: string};
type Send = Dispatch<SendStep>;
type SafeMode = Who & {enabled: boolean};

const conversationWith = (userId: string): Conversation | undefined =>
  context.messages.store.getState().users[userId];
const messageOf = (userId: string, tag: string) => conversationWith(userId)?.messages.get(tag);
/**
 * Without an id this addresses the whole dialog, with one a single message.
 */
const dialogWith = (userId: string, id?: number | string) =>
  api.dialogs.messages(api.userId, userId, id);

const isIncoming = ({outgoing}: ChatMessage) => !outgoing;

/**
 * Loads the newest page and then older ones until the message known before is listed again. With
 * 30 to a page and 70 missed, the known one is the 71st, so the third page brings it. A load that
 * answers false ends the loop.
 */
const catchUp = async (userId: string): Promise<void> => {
  const {wholeUpTo, messagesIds = []} = conversationWith(userId) ?? {};
  // Has to be read before the first load, which moves `wholeUpTo` to the newest row. With no mark
  // the newest listed tag is the goal; with nothing listed there is no goal and nothing is
  // requested.
  const known = wholeUpTo ?? messagesIds[0];
  const chat = pagedChat(userId);
  // A known message that the server no longer has would never be listed again; the end of the chat
  // stops the loop then.
  const isBehind = (tag: string) => !messageOf(userId, tag) && !chat.now()?.isComplete;
  let isSameChat = Boolean(known) && (await loadFirstPage(chat));
  while (isSameChat && known && isBehind(known)) {
    isSameChat = await loadNextPage(chat);
  }
};

export const createMessagesActions = () => ({
  /** A send that fails says so on its message, in `errorsByMessageTag`, and not to its caller. */
  sendMessage: (message: MessageToSend) => (dispatch: Send) =>
    sendText(message, dispatch.progress).then(() => dispatch.end('done')),
  /** Does nothing without a file. */
  sendMedia: (media: MediaToSend) => (dispatch: Send) =>
    sendMedia(media, dispatch.progress).then(() => dispatch.end('done')),
  /** Sends a message again that did not go out. */
  resendMessage:
    (again: Who & {message: ChatMessage; safeModeEnabled?: boolean}) => (dispatch: Send) =>
      resend(again, dispatch.progress).then(() => dispatch.end('done')),

  /** `omit` above 0 asks for older ones. Completes when it starts and with the answer. */
  fetchMessages:
    ({userId, omit = 0}: Who & {omit?: number}) =>
    (dispatch: Dispatch<Loading, ApiError>) => {
      dispatch.progress({userId, isLoading: true});
      // Both outcomes carry `isLoading: false`, so that a failed page does not leave the chat
      // marked as loading.
      loadPage(pagedChat(userId), omit).then(
        () => dispatch({userId, isLoading: false}),
        error => dispatch({userId, isLoading: false}, axiosErrorAdapter(error)),
      );
    },

  /** Fetches all that has come since the chat was last loaded. */
  reloadMessages: ({userId}: Who) => fromRequest(catchUp(userId), () => undefined),

  // The new text is dispatched only after the request, unlike in `markAsRead`, which dispatches
  // first. The checks before it end the action without a patch.
  editMessage:
    (edit: Who & {messageTag: string; content: string; safeModeEnabled?: boolean}) =>
    (dispatch: Dispatch<Edit | undefined, ApiError>) => {
      const {userId, messageTag, content, safeModeEnabled} = edit;
      const chat = conversationWith(userId);
      const message = chat?.messages.get(messageTag);
      if (!chat || !message || message.content === content) {
        // An unchanged text counts as done, a message that is not listed as dropped.
        return dispatch.end(message ? 'done' : 'dropped');
      }
      if (safeModeEnabled && !areStopPhrasesKnown()) {
        // It cannot wait for them: a stopped edit names no chat, and another may be open by then.
        loadStopPhrases();
        return dispatch.failure(undefined, new Error('The text cannot be checked yet'));
      }
      if (safeModeEnabled && hasStopPhrase(content)) {
        dispatch.progress({error: MessagesError.ExplicitContent});
        return dispatch.end('dropped');
      }
      // Starts from the listed meta, so that its other keys go along with the patch.
      const meta = {...message.meta, edited: true};
      const request = dialogWith(userId, message.id).patch({text: content, meta});
      const newer = chat.messagesIds.slice(0, chat.messagesIds.indexOf(messageTag));
      // The check must ask for the page on which the message stands, so it skips the newer ones,
      // without those the server does not count. With 45 newer ones, two of them local, `omit` is
      // 43 and the message is the first row. It is still found among the 30 rows when up to 29
      // others have come above it.
      const omit = countOnServer({...chat, messagesIds: newer});
      const isSaved = async () => {
        const {data} = await dialogWith(userId).get({select: MESSAGES_PAGE, omit});
        // The tag alone would also match the message with its old text, so the text has to be the
        // new one too.
        return data.some(({tag, text}) => tag === messageTag && text === content);
      };
      fromRequest(unlessDone(request, isSaved), () => ({userId, tag: messageTag, content}))(
        dispatch,
      );
    },

  deleteMessage:
    ({userId, messageTag}: Who & {messageTag: string}) =>
    (dispatch: Dispatch<Deletion | undefined, ApiError>) => {
      const message = messageOf(userId, messageTag);
      if (!message) {
        return dispatch.end('dropped');
      }
      // The request is a patch that writes the member's id into the meta, not a removal. The store
      // gets the same id once the request has succeeded.
      const deletedBy = api.userId;
      const request = dialogWith(userId, message.id).patch({meta: {...message.meta, deletedBy}});
      fromRequest(request, () => ({userId, tag: messageTag, deletedBy}))(dispatch);
    },

  deleteAllMessages: ({userId}: Who) => {
    const dialog = dialogWith(userId);
    // One row is enough to tell: the chat counts as emptied when asking for its newest message
    // gives none.
    const isEmpty = async () => (await dialog.get({select: 1, omit: 0})).data.length === 0;
    return fromRequest(unlessDone(dialog.deleteAll(), isEmpty, REQUEST_TIME), () => ({userId}));
  },

  /** Buys a message that the other member has put a price on. */
  buyMessage:
    ({userId, tag}: Which) =>
    (dispatch: Dispatch<Which | undefined, {success: boolean}>) => {
      const id = messageOf(userId, tag)?.id;
      if (!id) {
        return dispatch.end('dropped');
      }
      // Given to `then` beside the success handler and not in a `catch`, so it answers a failed
      // request but not an error thrown after success was dispatched.
      const fail = () => dispatch(undefined, {success: false});
      api.dialogs
        .messagesBuy(userId, api.userId, id)
        .post()
        .then(({data}) => {
          // An answer alone does not mean that the message was bought; its `Success` has to say
          // so.
          if (!data?.Success) {
            return fail();
          }
          dispatch.success({userId, tag}, {success: true});
          context.contacts.actions.updateContactMessageCost({userId});
        }, fail);
    },

  markAsRead:
    ({userId, tag}: Which) =>
    (dispatch: Dispatch<Which>) => {
      // The store is told without waiting for the server. If the request then fails, nothing is
      // dispatched to take the mark back.
      dispatch({userId, tag});
      tellRead(userId, messageOf(userId, tag)?.id);
    },

  // Each unread incoming message gets a request of its own, then one dispatch covers the whole
  // chat. A chat with nothing listed ends with neither.
  readAllIncomingUnreadMessages:
    ({userId}: Who) =>
    (dispatch: Dispatch<Who>) => {
      const conversation = conversationWith(userId);
      if (conversation?.messagesIds.length) {
        unreadIn(conversation, isIncoming)
          .filter(({read}) => !read)
          .forEach(({id}) => tellRead(userId, id));
        dispatch({userId});
      } else {
        dispatch.end('done');
      }
    },

  /** The member has opened a medium that does not stay. */
  sendMediaDisappear: (
    opened: Who & {messageId: number | string; messageMeta: ServerMessageMeta},
  ) => {
    const {userId, messageId, messageMeta} = opened;
    const {disappear} = dialogWith(userId, messageId).media;
    // `reference` stands after the spread so that null replaces the value in the given meta; the
    // other keys go along as they are.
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
          error => {
            // Only the answer may have been lost: an event has told then that it is off.
            const enabled = conversationWith(userId)?.safeModeEnabled ?? true;
            // The failure carries the flag as it stands, or on where none is known, so that a
            // failed request is not by itself taken for success.
            dispatch.failure({userId, enabled}, axiosErrorAdapter(error));
          },
        );
    },

  getCardGameState: ({userId}: Who) =>
    fromRequest(api.dialogs.game.state(api.userId, userId).get(), ({data}) => ({
      userId,
      cardGameState: data,
    })),

  /** Takes a message out until the chat is opened again. */
  removeMessage: (which: Which) => (dispatch: Dispatch<Which>) => dispatch(which),
  /** Takes one out that was not delivered, for good. */
  discardMessage: (which: Which) => (dispatch: Dispatch<Which>) => {
    // Read before the dispatch, which takes the message out. While it is listed, `isOver` finds
    // the texts sent with it through `_sentWith` and keeps their undelivered copies out of later
    // pages. That ends with the message, so their tags are settled too: discarding `c`, sent with
    // `a` and `b`, settles all three.
    const {_sentWith = []} = messageOf(which.userId, which.tag) ?? {};
    settledMessages.add(api.userId, which.userId, [which.tag, ..._sentWith]);
    dispatch(which);
  },
  resetError: () => (dispatch: Dispatch<void>) => dispatch(),
});

/**
 * A failure is ignored, and without an id, as when the message is not listed, nothing is sent.
 */
const tellRead = (userId: string, id: number | string | undefined) => {
  if (id) {
    dialogWith(userId, id).put({read: true}).catch(ignoreFailure);
  }
};
