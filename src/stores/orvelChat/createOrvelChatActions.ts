import {api, axiosErrorAdapter, LoadState} from '@/api';
import {soundPosts} from '@/api/adapters';
import type {Dispatch} from '@/core/flux';
import {fromRequest} from '../shared/fromRequest';
import type {ChannelMessage, Vote} from './orvelChatState';

type Loaded = {messages?: ChannelMessage[]; loadState: LoadState; reload?: boolean};

export const createOrvelChatActions = () => ({
  fetchOperatorId: () =>
    fromRequest(api.channel.config.orvel.get(), ({data}) => {
      const id = data?.channelOperatorId;
      return id ? {operatorId: String(id)} : undefined;
    }),

  /** Completes when it starts and again with the answer. */
  fetchMessages:
    ({ids, reload = false}: {ids: string[]; reload?: boolean}) =>
    (dispatch: Dispatch<Loaded>) => {
      dispatch.progress({loadState: LoadState.Pending});
      api.dialogs.orvel.channel.list.get({ids}).then(
        ({data}) =>
          dispatch({messages: soundPosts(data?.messages), loadState: LoadState.Fulfilled, reload}),
        error => dispatch.failure({loadState: LoadState.Rejected}, axiosErrorAdapter(error)),
      );
    },

  /** The server hears which arrow was tapped, also when that takes a vote back. */
  updateMessageRating: (vote: Vote) => (dispatch: Dispatch<Vote>) => {
    dispatch.early(vote);
    const end = () => dispatch.end('done');
    api.dialogs.orvel.channel.rating.put(vote.messageId, vote.action).then(end, end);
  },

  updateMessageViews: ({messageId}: {messageId: string}) =>
    fromRequest(api.dialogs.orvel.channel.view.post(messageId), () => ({messageId})),

  resetMessages: () => (dispatch: Dispatch<void>) => dispatch(),
});
