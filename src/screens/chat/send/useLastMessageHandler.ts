import {useEffect, useMemo, useState} from 'react';
import {MessageType} from '@/api/adapters';
import {ApiMessageDeliveryStatus} from '@/api/enumerations';
import {Flux} from '@/core/flux';
import {ignoreFailure, logFailure} from '@/core/guard';
import {Persistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {useFollowUpBenefitPackage} from '@/hooks/benefits';
import {useEffectEvent} from '@/hooks/useEffectEvent';
import {useStore} from '@/hooks/useStore';
import {NavigationService} from '@/navigation/NavigationService';
import {PopupProvider} from '@/services/popups/PopupProvider';
import {popup} from '@/services/popups/popup';
import {PaymentReason} from '@/services/purchases/paymentReasons';
import {context} from '@/stores/context';
import type {ChatMessage} from '@/stores/messages/chatMessage';
import {type Conversation, messageAt} from '@/stores/messages/conversation';

type Chat = {
  userId: string;
  name?: string;
  isAIUser?: boolean;
  /** A message has left the chat until that is opened again. */
  onReturned: (message: ChatMessage) => void;
};

const USUAL_PRICE = 100;

const showWaitForAnswerModal = (params: {name?: string}) => popup('WaitForAnswerModal', params);

/** The chat's last message, if the member wrote it and has not paid. A video try does not count. */
const lastUnpaid = (conversation: Conversation | undefined) => {
  const at = (place: number) => conversation && messageAt(conversation, place);
  const last = at(0)?.type === MessageType.VideoTry ? at(1) : at(0);
  return last?.outgoing && last.status === ApiMessageDeliveryStatus.Unpaid ? last : undefined;
};

/** The first time on a device it is explained why a companion costs; later the shop opens at once. */
const offerPremium = async (userId: string, setExplaining: (isOpen: boolean) => void) => {
  const isSameMember = Flux.shared().followMember();
  const chats = Persistence.shared(PersistenceScopes.Chats);
  const key = PersistenceKeys.AIUserMessageModalDisplayed;
  const wasExplained = await chats.loadAsync(key).catch(ignoreFailure);
  if (!isSameMember()) {
    return;
  }
  if (wasExplained === true) {
    NavigationService.navigate('BuyPremium', {reason: PaymentReason.AIMessage});
    return;
  }
  setExplaining(true);
  NavigationService.navigate('AIUserMessageModal', {
    id: userId,
    onClose: () => setExplaining(false),
  });
  await chats.storeAsync(key, true);
};

/** Takes messages that the member cannot pay for out of the chat, and says why. */
export const useLastMessageHandler = ({userId, name, isAIUser, onReturned}: Chat) => {
  const unpaid = useStore(context.messages.store, ({users}) => lastUnpaid(users[userId]));
  const price = useFollowUpBenefitPackage().price || USUAL_PRICE;
  const cannotAfford = useStore(
    context.shop.store,
    ({isBalanceKnown, vozizBalance}) => isBalanceKnown && (vozizBalance ?? 0) < price,
  );
  const [isExplaining, setExplaining] = useState(false);
  // The queue knows a popup by its function: a second modal would cover the premium screen.
  const explainWaiting = useMemo(() => showWaitForAnswerModal({name}), [name]);

  const takeOut = useEffectEvent((message: ChatMessage) => {
    onReturned(message);
    context.messages.actions.removeMessage({userId, tag: message.tag});
    if (isAIUser) {
      offerPremium(userId, setExplaining).catch(logFailure('Offering premium for a companion'));
    } else {
      PopupProvider.showPopup(explainWaiting);
    }
  });

  const leaving = (isAIUser ? !isExplaining : cannotAfford) ? unpaid : undefined;
  useEffect(() => {
    if (leaving) {
      takeOut(leaving);
    }
  }, [leaving]);
};
