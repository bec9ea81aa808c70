import {
  getDisappearValueForRedevu,
  getOnOffValueForRedevu,
  Redevu,
  RedevuEvents,
} from '@/analytics';
import {MessageType} from '@/api/adapters';
import {ApiMessageDeliveryStatus} from '@/api/enumerations';
import {getChatIdPair} from '@/core/utilities/getChatIdPair';
import type {ChatMessage} from './chatMessage';

const EVENTS: Partial<Record<MessageType, RedevuEvents>> = {
  [MessageType.Sticker]: RedevuEvents.ChatStickerChooseClicked,
  [MessageType.Photo]: RedevuEvents.ChatMakePhotoSent,
};

export const trackSentMessage = (
  {id, tag, type, status, meta, sender}: ChatMessage,
  userId: string,
) => {
  const {lower, higher} = getChatIdPair(sender, userId);
  const {video, deleteAfter, isSelfie, isFromCamera, isVideoTry} = meta;
  Redevu.trackEvent(EVENTS[type] ?? RedevuEvents.ChatMessageSent, {
    chat_id: `${lower}:${higher}`,
    recipient_id: userId,
    object: id,
    message_tag: tag,
    payment_required: status === ApiMessageDeliveryStatus.Unpaid,
    ...(type === MessageType.Photo && {
      type: isSelfie || isFromCamera ? 'photo-selfie' : 'photo',
    }),
    info_notice: Boolean(isVideoTry),
    ...(deleteAfter !== undefined && {disappear: getDisappearValueForRedevu(deleteAfter)}),
    ...(video?.hasSound !== undefined && {sound: getOnOffValueForRedevu(video.hasSound)}),
    ...(video?.isLoop !== undefined && {loop: getOnOffValueForRedevu(video.isLoop)}),
  });
};
