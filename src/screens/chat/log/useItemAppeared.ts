import {context} from '@/stores/context';

/** A post is viewed once in a run of the application. */
const counted = new Set<string>();

type Change = {changed: {item: string; isViewable: boolean}[]};

const countView = ({changed}: Change) => {
  const tag = changed.find(({isViewable}) => isViewable)?.item;
  if (!tag || counted.has(tag)) {
    return;
  }
  counted.add(tag);
  const channel = context.messages.selectors.getConversation(
    context.orvelChat.selectors.operatorId ?? '',
  );
  const messageId = channel?.messages.get(tag)?.channelMessageId;
  if (messageId) {
    context.orvelChat.actions.updateMessageViews({messageId});
  }
};

/** Counts the views of the official channel's posts: of those that appear together, the first. */
export const useItemAppeared = () => countView;
