/*
 * Shows one notice in two variants, picked by the payment reason in the route, and leads on to the
 * purchase screen. Each variant keeps its texts and analytics events together in one constant,
 * which leaves the component a single path. The button and the closing both end in `buyPremium`
 * and differ only in the event they report, while `onClose` from the route waits for the unmount.
 */
import {useEffect} from 'react';
import {Redevu, RedevuEvents} from '@/analytics';
import {NoticeModal} from '@/components/modals/NoticeModal';
import {scaleSizeByHeight} from '@/core/theme';
import {useEffectEvent} from '@/hooks/useEffectEvent';
import {useScreenEnd} from '@/hooks/useScreenEnd';
import {NavigationService} from '@/navigation/NavigationService';
import type {ScreenProps} from '@/navigation/types';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {PaymentReason} from '@/services/purchases/paymentReasons';
import {chatIdWith} from '../helpers/trackToRedevu';

const LIMIT = {
  title: 'ai-user-message-modal-title',
  subtitle: 'ai-user-message-modal-subtitle',
  shown: RedevuEvents.ChatVeyaMessageDailyMsgsLimitPopupShown,
  next: RedevuEvents.ChatVeyaMessageDailyMsgsLimitClickNext,
  close: RedevuEvents.ChatVeyaMessageDailyMsgsLimitClose,
} as const;

const PHOTO = {
  title: 'ai-user-message-modal-title-photo-message',
  subtitle: 'ai-user-message-modal-subtitle-photo-message',
  shown: RedevuEvents.ChatVeyaMessageBlurredPhotoPopupShown,
  next: RedevuEvents.ChatVeyaMessageBlurredPhotoClickNext,
  close: RedevuEvents.ChatVeyaMessageBlurredPhotoClose,
} as const;

/** The companion's paywall. Closing its card leads to the purchase just as its button does. */
export const AIUserMessageModal = ({route}: ScreenProps<'AIUserMessageModal'>) => {
  const {id, reason = PaymentReason.AIMessage, onClose} = route.params;
  // A reason other than `AIPhotoMessage`, the default included, shows the message limit.
  const variant = reason === PaymentReason.AIPhotoMessage ? PHOTO : LIMIT;

  // Both variants are module constants, so this runs again only when the reason picks the other
  // one or the id changes.
  useEffect(() => {
    Redevu.trackEventLazy(variant.shown, {chat_id: chatIdWith(id)});
  }, [variant, id]);

  const reportEnd = useEffectEvent(() => onClose?.());
  // The empty list keeps the cleanup for unmounting. With `onClose` as a dependency it would also
  // run whenever the route brought a new callback.
  useEffect(() => () => reportEnd(), []);

  const buyPremium = (event: RedevuEvents) => {
    NavigationService.navigate('BuyPremium', {reason});
    Redevu.trackEvent(event, {chat_id: chatIdWith(id)});
  };
  // The callback given here reports the variant's `close` event; the one that the button passes to
  // `close` reports `next`.
  const {close} = useScreenEnd(() => buyPremium(variant.close));

  return (
    <NoticeModal
      image={images.aiUserMessageModal()}
      imageSize={{width: scaleSizeByHeight(186), height: scaleSizeByHeight(274)}}
      title={strings[variant.title]}
      subtitle={strings[variant.subtitle]}
      buttonTitle={strings['get-premium']}
      onPress={() => close(() => buyPremium(variant.next))}
    />
  );
};
