import {LoadState, OrvelChatMessageRatingAction} from '@/api/enumerations';
import type {ServerChannelMessage} from '@/api/records';

/** A post of the official channel. */
export type ChannelMessage = ServerChannelMessage;

export type OrvelChatState = {
  /** The member account that the channel writes from. */
  operatorId?: string;
  messages: Record<string, ChannelMessage>;
  /** In the order in which they first arrived. */
  messagesIds: string[];
  loadState: LoadState;
};

export const initialOrvelChatState = (): OrvelChatState => ({
  operatorId: undefined,
  messages: {},
  messagesIds: [],
  loadState: LoadState.Initial,
});

export const withOperator = (
  state: OrvelChatState,
  change: {operatorId: string} | undefined,
): Partial<OrvelChatState> => change ?? state;

type Loaded = {messages?: ChannelMessage[]; loadState: LoadState; reload?: boolean};

export const withChannelMessages = (
  state: OrvelChatState,
  {messages: loaded, loadState, reload}: Loaded,
): Partial<OrvelChatState> => {
  if (!loaded) {
    return {loadState};
  }
  const messages = reload ? {} : {...state.messages};
  const ids = new Set(reload ? [] : state.messagesIds);
  for (const message of loaded) {
    messages[message.id] = {...message};
    ids.add(message.id);
  }
  return {messages, messagesIds: [...ids], loadState};
};

const changed = (
  state: OrvelChatState,
  id: string,
  change: (message: ChannelMessage) => Partial<ChannelMessage>,
): Partial<OrvelChatState> => {
  const message = state.messages[id];
  return message ? {messages: {...state.messages, [id]: {...message, ...change(message)}}} : state;
};

export type Vote = {messageId: string; action: OrvelChatMessageRatingAction};

/** A tap on either arrow takes a vote back; only without one it votes. */
export const withVote = (state: OrvelChatState, {messageId, action}: Vote) =>
  changed(state, messageId, ({likes = 0, dislikes = 0, userAction}) => {
    const step = userAction ? -1 : 1;
    return (userAction ?? action) === OrvelChatMessageRatingAction.Like
      ? {likes: likes + step, userAction: userAction ? null : action}
      : {dislikes: dislikes + step, userAction: userAction ? null : action};
  });

export const withView = (state: OrvelChatState, view: {messageId: string} | undefined) =>
  view ? changed(state, view.messageId, ({views = 0}) => ({views: views + 1})) : state;
