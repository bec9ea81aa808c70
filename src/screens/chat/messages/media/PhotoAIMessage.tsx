/*
 * Shows an AI companion's photo, blurred under an overlay while it has a price and the member is
 * no subscriber. Pressing the overlay leads to an offer of premium. Once the subscription arrives
 * the lock goes first, the overlay then plays its thaw, and its end clears the blur. From then on
 * a tap opens the photo in the viewer.
 */
import {Image} from 'expo-image';
import {memo, useState} from 'react';
import {View} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {logFailure} from '@/core/guard';
import {Persistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {useIsSubscriber} from '@/hooks/tags';
import {useAction} from '@/hooks/useAction';
import {NavigationService} from '@/navigation/NavigationService';
import {isAndroid} from '@/platform/device';
import {strings} from '@/resources/strings';
import {PaymentReason} from '@/services/purchases/paymentReasons';
import {MessageMenu} from '../MessageMenu';
import type {MessageViewProps} from '../messageViewProps';
import {WithTime} from '../WithTime';
import {BlurPhotoMessageOverlay} from './BlurPhotoMessageOverlay';
import {LoadingLayer} from './LoadingLayer';
import {aiPhotoAddress} from './mediaSources';
import {mediaStyles} from './mediaStyles';
import {mediumOf} from './viewerParams';

/** The companion asks once, in whichever chat; after that the way leads straight to the purchase. */
const offerPremium = async (companionId: string) => {
  // The same reason goes along both ways, to the purchase screen and to the companion's modal.
  const reason = PaymentReason.AIPhotoMessage;
  const chats = Persistence.shared(PersistenceScopes.Chats);
  const key = PersistenceKeys.AIUserSexyMessageModalDisplayed;
  if (await chats.loadAsync(key).catch(logFailure('Reading whether the companion has asked'))) {
    NavigationService.navigate('BuyPremium', {reason});
  } else {
    NavigationService.navigate('AIUserMessageModal', {reason, id: companionId});
    // Stored under a key without the companion's id, which makes the asking shared by all chats.
    // The modal is opened first, so it does not wait for the write.
    await chats.storeAsync(key, true);
  }
};

/** A companion's photo. One with a price stays blurred until the member subscribes. */
export const PhotoAIMessage = memo((props: MessageViewProps) => {
  const {message} = props;
  const address = aiPhotoAddress(message);
  const isSubscriber = Boolean(useIsSubscriber());
  // A missing cost counts as 0, so a photo without a price is open to everybody.
  const isLocked = (message.meta.tariffication?.cost ?? 0) > 0 && !isSubscriber;
  // Starts as the lock but outlives it: after a purchase `isLocked` is false while this is still
  // true, and that pair is what starts the overlay's animation.
  const [isBlurred, setBlurred] = useState(isLocked);
  // Set on success and on failure alike, so the spinner does not stay over a photo that cannot be
  // loaded.
  const [hasLoadEnded, setLoadEnded] = useState(false);
  const {run: offer} = useAction(offerPremium);

  const open = () => NavigationService.navigate('ViewPhoto', mediumOf(message));
  const unblur = () => {
    offer(message.sender);
    Redevu.trackEvent(RedevuEvents.ChatVeyaPhotoMessageClickUnblure, {
      text: message.content,
      object: message.id,
      isSubscriber,
    });
  };
  // While blurred, the menu gets neither a label nor a tap. Its label is a view laid over the
  // children and would cover the overlay's own button, and a tap must lead to the offer rather
  // than the viewer. On Android the image's own blur drops to 0 as soon as the lock goes, so the
  // overlay thaws over a sharp picture.
  return (
    <WithTime {...props}>
      <MessageMenu
        message={message}
        label={isBlurred ? undefined : strings['chat-message-photo-content-placeholder']}
        onSingleTap={address && !isBlurred ? open : undefined}
      >
        <View style={mediaStyles.box}>
          {address && (
            <>
              <Image
                source={address}
                cachePolicy="memory-disk"
                // A view on Android only tints what lies behind it.
                blurRadius={isAndroid && isBlurred && isLocked ? 25 : 0}
                style={mediaStyles.layer}
                onLoadEnd={() => setLoadEnded(true)}
              />
              {!hasLoadEnded && <LoadingLayer />}
              {isBlurred && (
                <BlurPhotoMessageOverlay
                  shouldAnimate={!isLocked}
                  onPress={unblur}
                  onAnimationFinish={() => setBlurred(false)}
                />
              )}
            </>
          )}
        </View>
      </MessageMenu>
    </WithTime>
  );
});
