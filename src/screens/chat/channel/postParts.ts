import {OrvelChatMessageComponents as Part} from '@/api/enumerations';
import type {ChatMessage} from '@/stores/messages/chatMessage';
import type {ChannelMessage} from '@/stores/orvelChat/orvelChatState';

export type PostProps = {message: ChatMessage; orvelChatMessage: ChannelMessage};

const USUAL_ORDER = [Part.Text, Part.Photo, Part.Video, Part.Button, Part.WinnersList];

/** The kinds of part in the bubble, from the top. A moderated photo stands above the bubble. */
export const partOrder = ({meta}: ChannelMessage): Part[] =>
  meta?.aiDecision
    ? (meta.componentsOrder ?? []).filter(part => part !== Part.Photo)
    : (meta?.componentsOrder ?? USUAL_ORDER);

/** Whether the post has what a part of that kind shows. */
export const hasPart = ({text, reference, meta}: ChannelMessage, part: Part) =>
  Boolean(
    (part === Part.Text && text) ||
      (part === Part.Button && meta?.buttonTitle && meta.buttonUrl) ||
      (!meta?.aiDecision &&
        (((part === Part.Photo || part === Part.Video) && reference) ||
          (part === Part.WinnersList && meta?.winners))),
  );

/** On which side the post's text touches the part at `index`; below wins. */
export const sideOfText = (post: ChannelMessage, index: number) => {
  const order = partOrder(post);
  const isTextAt = (step: number) =>
    order[index + step] === Part.Text || (order[index + 2 * step] === Part.Text && !post.reference);
  if (!post.text) {
    return undefined;
  }
  return isTextAt(1) ? 'below' : isTextAt(-1) ? 'above' : undefined;
};

/** A message of the channel that names no post carries its parts itself. */
export const messageToOrvelChatMessage = ({id, content, meta}: ChatMessage): ChannelMessage => {
  const {componentsOrder, buttonTitle, buttonUrl, aspectRatio, aiDecision} =
    meta as ChannelMessage['meta'];
  return {
    id: String(id),
    text: content,
    reference: meta.reference ?? '',
    meta: {componentsOrder, buttonTitle, buttonUrl, aspectRatio, aiDecision},
    likes: 0,
    dislikes: 0,
    views: 0,
    userAction: null,
  };
};
