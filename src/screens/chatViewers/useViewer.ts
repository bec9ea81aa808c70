/*
 * Ties an open viewer to the message store, the navigation and the analytics. From the route
 * params it works out who the other member is, watches the message under that member in the store,
 * and closes the screen once the message has turned into a disappeared one. The viewer itself
 * decides when to call reportSeen, which passes the medium on to the message actions.
 */
import {useEffect, useRef} from 'react';
import {getDisappearValueForRedevu, RedevuEvents} from '@/analytics';
import {MessageType} from '@/api/adapters';
import {useCurrentUserId} from '@/hooks/member';
import {useIsOrvelChat} from '@/hooks/people';
import {useEffectEvent} from '@/hooks/useEffectEvent';
import {useOnFocus} from '@/hooks/useOnFocus';
import {useScreenEnd} from '@/hooks/useScreenEnd';
import {useStore} from '@/hooks/useStore';
import type {ParamsOf} from '@/navigation/types';
import {context} from '@/stores/context';
import {trackToRedevu} from '../chat/helpers/trackToRedevu';

const EVENTS = {
  photo: {shown: RedevuEvents.PhotoShowPage, closed: RedevuEvents.PhotoClose},
  video: {shown: RedevuEvents.VideoShowPage, closed: RedevuEvents.VideoClose},
};

/**
 * What the photo viewer and the video viewer have in common. A viewer closes when its medium has
 * disappeared, unless it `staysOpen` until the member closes it.
 */
export const useViewer = (
  kind: keyof typeof EVENTS,
  params: ParamsOf<'ViewPhoto'>,
  {staysOpen}: {staysOpen: boolean},
) => {
  const {senderId, recipientId, messageId, messageTag, messageMeta} = params;
  const isOwn = senderId === useCurrentUserId();
  const isOfChannel = useIsOrvelChat().isOrvelChat(senderId);
  // Messages are kept under the other member of the chat, so an own medium is looked up under its
  // recipient and a received one under its sender.
  const userId = isOwn ? recipientId : senderId;
  // Without a tag, or with a message that the store does not hold, this is false and the viewer
  // stays open.
  const hasDisappeared = useStore(
    context.messages.store,
    ({users}) =>
      messageTag !== undefined &&
      users[userId]?.messages.get(messageTag)?.type === MessageType.Disappeared,
  );
  const {close, isOpen} = useScreenEnd();
  const isReported = useRef(false);

  const isOver = hasDisappeared && !staysOpen;
  const end = useEffectEvent(() => close());
  // Runs when isOver changes, not when close does, so a new close function cannot trigger a second
  // closing.
  useEffect(() => (isOver ? end() : undefined), [isOver]);

  // Null means that the medium stays, while 0 already counts as hidden. The closing event sends
  // the same object as the showing one, so the two can be matched.
  useOnFocus(() => {
    const {deleteAfter = null, video} = messageMeta ?? {};
    const medium = {
      userId,
      messageId,
      isHidden: deleteAfter !== null,
      disappear: getDisappearValueForRedevu(deleteAfter),
      ...(kind === 'video' && {loopOn: video?.isLoop, soundOn: video?.hasSound}),
    };
    trackToRedevu({event: EVENTS[kind].shown, ...medium});
    return () => trackToRedevu({event: EVENTS[kind].closed, ...medium});
  });

  /** Tells the server, once, that its recipient has seen a medium that does not stay. */
  const reportSeen = () => {
    const isDue = params.shouldSendDisappearRequest && !isReported.current;
    if (isDue && messageId !== undefined && messageMeta) {
      // Set before the request goes out, so a second call meanwhile sends nothing. A call without
      // an id or meta leaves it unset.
      isReported.current = true;
      context.messages.actions.sendMediaDisappear({userId: senderId, messageId, messageMeta});
    }
  };

  return {
    userId,
    canReport: !isOwn && !isOfChannel,
    isOfChannel,
    reportSeen,
    isOpen,
    // Drops whatever a caller passes, such as a press event, before it can reach the inner close.
    close: () => close(),
  };
};
