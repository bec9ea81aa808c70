import {useEffect} from 'react';
import {CardGameAction} from '@/api/enumerations';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {isDropped} from '@/core/dropped';
import {Flux, finished} from '@/core/flux';
import {NavigationService} from '@/navigation/NavigationService';
import {unlessAccountHidden} from '@/screens/cardActions/unlessAccountHidden';
import {cardGameState} from '@/services/cardGame/cardGameState';
import {
  RatingAndReviewCollector,
  TriggerRatingAndReviewPlace,
} from '@/services/rating/RatingAndReviewCollector';
import {
  RatingCollectorService,
  TriggerRatingCollectionPlace,
} from '@/services/rating/RatingCollectorService';
import {context} from '@/stores/context';
import type {MessageMeta} from '@/stores/messages/chatMessage';
import type {MessageToSend} from '@/stores/messages/sending';
import {getServerDate} from '@/stores/messages/serverDate';
import {awaitsMyAnswer} from '../cardGame/useCardGame';
import {
  type GifDraft,
  gifRecord,
  type MediaDraft,
  mediaRecord,
  type StickerDraft,
  stickerRecord,
  type TextDraft,
  textRecord,
} from './messageRecords';

type Chat = {userId: string; name?: string; isLastFreeMessage?: boolean; isAIUser?: boolean};

type Delivery = {
  safeModeEnabled: boolean;
  /** The message was handed over; what becomes of it stands on the message. */
  onSentCallback?: () => void;
};
type Cancellable = {onCancelSendCallback?: () => void};

type Edit = {
  userId: string;
  messageTag: string;
  content: string;
  safeModeEnabled: boolean;
  onSentCallback: () => void;
  /** The message keeps its old text: the request failed, or safe mode stopped the new one. */
  onFailedCallback?: () => void;
};

const saveEdit = ({onSentCallback, onFailedCallback, ...edit}: Edit) => {
  const content = edit.content.trim();
  if (!content) {
    return;
  }
  const isSameMember = Flux.shared().followMember();
  finished(done => context.messages.actions.editMessage({...edit, content}, done)).catch(error => {
    if (!isDropped(error)) {
      showSomethingWentWrongAlert();
    }
    if (isSameMember()) {
      onFailedCallback?.();
    }
  });
  onSentCallback();
};

const withMeta = <Message extends {meta?: MessageMeta}>(message: Message, meta: MessageMeta) => ({
  ...message,
  meta: {...message.meta, ...meta},
});

const handleMessageSent = (isCardAnswer: boolean) =>
  isCardAnswer
    ? RatingCollectorService.shared().triggerRateAppModal(TriggerRatingCollectionPlace.CardGame)
    : RatingAndReviewCollector.shared().triggerCollector(TriggerRatingAndReviewPlace.Chat);

/** The one way by which a message leaves the member. */
export const useSendMessageActions = ({userId, name, isLastFreeMessage, isAIUser}: Chat) => {
  useEffect(() => {
    // Asked now, so that the first message need not wait for it.
    getServerDate();
  }, []);

  /** A hidden account comes first, then the warning before the last free message. */
  const throughGates = (
    handOver: (gameMeta: MessageMeta) => void,
    {onSentCallback, onCancelSendCallback, isVideoTry}: Delivery & Cancellable & Partial<TextDraft>,
  ) => {
    const isSameMember = Flux.shared().followMember();
    // A video that safe mode has held back answers no card.
    const isAnswer = !isVideoTry && awaitsMyAnswer(cardGameState.with(userId));
    let isSent = false;
    const onSend = () => {
      if (!isSent && isSameMember()) {
        isSent = true;
        handOver(isAnswer ? {game: {action: CardGameAction.Answer}} : {});
        handleMessageSent(isAnswer);
        onSentCallback?.();
      }
    };
    const warn = () =>
      NavigationService.navigate('LastFreeMessageModal', {
        name,
        onSend,
        onCancel: onCancelSendCallback,
      });
    unlessAccountHidden(isLastFreeMessage && !isVideoTry && !isAnswer ? warn : onSend, isAIUser)();
  };

  const send = (
    message: MessageToSend['message'],
    delivery: Delivery & Pick<MessageToSend, 'returned'>,
  ) => {
    const {safeModeEnabled, returned} = delivery;
    throughGates(
      meta =>
        context.messages.actions.sendMessage({
          userId,
          message: withMeta(message, meta),
          safeModeEnabled,
          returned,
        }),
      delivery,
    );
  };
  const writing = () => ({ownName: context.user.profile.store.getState().name, isAIUser});

  return {
    sendText: (draft: TextDraft & Delivery) => {
      if (draft.text.trim()) {
        send(textRecord(draft), draft);
      }
    },
    sendSticker: (draft: StickerDraft & Delivery) => send(stickerRecord(draft, writing()), draft),
    sendGif: (draft: GifDraft & Delivery) => send(gifRecord(draft, writing()), draft),
    sendMedia: (draft: MediaDraft & Delivery & Cancellable) => {
      const {safeModeEnabled} = draft;
      throughGates(
        meta =>
          context.messages.actions.sendMedia({
            userId,
            message: withMeta(mediaRecord(draft), meta),
            safeModeEnabled,
          }),
        draft,
      );
    },
    editMessage: (edit: Edit) => unlessAccountHidden(() => saveEdit(edit), isAIUser)(),
  };
};
