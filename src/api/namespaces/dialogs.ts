/*
 * Sends and reads what belongs to conversations. A conversation's address is built from the ids of
 * both members, while the channel requests take no id and use the signed-in member's from
 * `connection`. Calling a verb sends the request through `http`, which checks the kind of answer;
 * only the `get` of `messages` is asked again while no answer comes.
 */
import {connection} from '../ApiConnection';
import type {OrvelChatMessageRatingAction} from '../enumerations';
import {http, type OnUploadProgress} from '../http';
import {dialog, member, path} from '../path';
import type {
  ServerChannelMessage,
  ServerGameState,
  ServerMessage,
  ServerMessageMeta,
  ServerSticker,
} from '../records';

export type OutgoingMessage = {
  tag: string;
  instant: 1;
  text: string;
  reference?: string;
  meta?: ServerMessageMeta;
};

/**
 * A function and not a constant, since `connection.userId` changes with the signed-in member and
 * has to be read anew for each request.
 */
const own = () => member(connection.userId);

/** Conversations: messages, media, safe mode, the card game and the official channel. */
export const dialogs = {
  config: {
    stickers: {
      get: () => http.get<{stickers: ServerSticker[]}>('/dialogs/config/stickers/orvel'),
    },
  },
  messages: (a: string, b: string, message?: number | string) => {
    const all = path`/dialogs/messages/${dialog(a, b)}`;
    // Built on each call, even when the whole conversation is meant, hence the empty text for a
    // missing `message`. `put`, `patch` and `media.disappear.patch` use it, so they need the
    // message's id.
    const one = path`/dialogs/messages/${dialog(a, b)}/${message ?? ''}`;
    return {
      // A chat is blank until its page comes, and opening it again only joins the same request.
      get: (query: {select: number; omit: number}) =>
        http.listInsistently<ServerMessage>(all, {
          query,
          headers: {accept: 'application/json+videos'},
        }),
      post: (body: OutgoingMessage) => http.post(all, body),
      put: (body: {read: true}) => http.put(one, body),
      patch: (body: {text?: string; meta: ServerMessageMeta}) => http.patch(one, body),
      // The `undefined` keeps the body's place: the query belongs in the third argument, and
      // passed second it would be sent as the body.
      deleteAll: () =>
        http.delete(path`/dialogs/messages/${dialog(a, b)}/period`, undefined, {
          query: {deleteAll: true},
        }),
      media: {
        disappear: {
          patch: (body: {meta: ServerMessageMeta}) =>
            http.patch(
              path`/dialogs/messages/media/disappear/${dialog(a, b)}/${message ?? ''}`,
              body,
            ),
        },
      },
    };
  },
  /** From then on the member may chat with AI companions. */
  messagesAI: (id: string) => ({
    post: () => http.post(path`/dialogs/messages/${member(id)}/ai/available`, {}),
  }),
  messagesBuy: (sender: string, recipient: string, message: number | string) => ({
    // `Success` is spelt with a capital, and false arrives as a fulfilled answer too.
    post: () =>
      http.post<{Success: boolean}>(
        path`/dialogs/messages/sender/${member(sender)}/recipient/${member(recipient)}/${message}/buy`,
        {},
      ),
  }),
  // The path has the recipient first, the reverse of the arguments. The answer is either a record
  // with `basename` or a bare list, so a caller has to tell them apart.
  usermedia: (sender: string, recipient: string) => ({
    post: (body: FormData, onUploadProgress?: OnUploadProgress) =>
      http.upload<{basename: string} | string[]>(
        'POST',
        path`/dialogs/usermedia/${member(recipient)}/${member(sender)}`,
        body,
        {onUploadProgress},
      ),
  }),
  safeMode: (ownId: string, other: string) => {
    const address = path`/users/dialogs/${member(ownId)}/${member(other)}/safemode`;
    return {
      get: () => http.get<{enabled: boolean}>(address),
      // By its type, the body can only switch safe mode off.
      put: (body: {enabled: false}) => http.put(address, body),
    };
  },
  safeModeConfig: {
    get: () => http.get<{stopWords: string[]}>('/users/dialogs/safemode/config'),
  },
  game: {
    state: (a: string, b: string) => ({
      get: () => http.get<ServerGameState>(path`/dialogs/messages/${dialog(a, b)}/game/status`),
    }),
  },
  orvel: {
    channel: {
      list: {
        get: (query: {ids: string[]}) =>
          http.get<{messages: ServerChannelMessage[]}>(
            path`/dialogs/messages/${own()}/orvel/channel/list`,
            {query},
          ),
      },
      rating: {
        put: (message: string, action: OrvelChatMessageRatingAction) =>
          http.put(path`/dialogs/messages/${own()}/orvel/channel/${message}/rating`, {action}),
      },
      view: {
        post: (message: string) =>
          http.post(path`/dialogs/messages/${own()}/orvel/channel/${message}/view`, {}),
      },
    },
  },
};
