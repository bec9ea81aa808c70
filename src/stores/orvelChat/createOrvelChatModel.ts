import isEqual from 'fast-deep-equal';
import {distinctUntilChanged, map} from 'rxjs';
import {byValue, defineModel, Flux, selectorsOf} from '@/core/flux';
import {createOrvelChatActions} from './createOrvelChatActions';
import {
  initialOrvelChatState,
  type OrvelChatState,
  withChannelMessages,
  withOperator,
  withView,
  withVote,
} from './orvelChatState';

export const OrvelChatModel = defineModel({
  name: 'orvel-chat',
  state: initialOrvelChatState,
  actions: createOrvelChatActions,
  on: {
    fetchOperatorId: withOperator,
    fetchMessages: withChannelMessages,
    updateMessageRating: withVote,
    updateMessageViews: withView,
    resetMessages: () => ({messages: {}, messagesIds: []}),
  },
  // Of a post only the member's vote changes here; the counts are everybody's.
  loads: {
    fetchMessages: ({messages}, {ids}) => ids.map(id => messages[id]?.userAction ?? null),
  },
});

/** The posts of the official channel, which chat messages of its operator name by their id. */
export const createOrvelChatModel = () => {
  const {store, actions} = Flux.shared().get(OrvelChatModel);
  const messageIn = ({messages}: OrvelChatState, id?: string) => (id ? messages[id] : undefined);
  const selectors = selectorsOf(store, {
    operatorId: state => state.operatorId,
    messages: byValue(state => state.messages),
    messagesIds: byValue(state => state.messagesIds),
  });
  return {
    store,
    actions,
    selectors: Object.assign(selectors, {
      getMessageById: (id?: string) => messageIn(store.getState(), id),
      getMessageById$: (id?: string) =>
        store.rxState().pipe(
          map(state => messageIn(state, id)),
          distinctUntilChanged(isEqual),
        ),
    }),
  };
};
