/*
 * Shows a photo message in layers, with a preview beneath the full picture. A one-view photo is
 * blurred under a notice, and one from the camera carries the time it was taken. Sending and
 * loading share one busy state, which shows the spinner and holds back the tap that opens the
 * viewer.
 */
import {memo, useState} from 'react';
import {View} from 'react-native';
import {ApiMessageDeliveryStatus} from '@/api/enumerations';
import {NavigationService} from '@/navigation/NavigationService';
import {strings} from '@/resources/strings';
import {MessageMenu} from '../MessageMenu';
import type {MessageViewProps} from '../messageViewProps';
import {WithTime} from '../WithTime';
import {BlurDisappearingMessageOverlay} from './BlurDisappearingMessageOverlay';
import {LoadingLayer} from './LoadingLayer';
import {useImageSource} from './mediaSources';
import {mediaStyles} from './mediaStyles';
import {PhotoMessageTime} from './PhotoMessageTime';
import {Picture} from './Picture';
import {isOneView, viewerParams} from './viewerParams';

export const PhotoMessage = memo((props: MessageViewProps) => {
  const {message, name} = props;
  const {meta, outgoing, status, timestamp} = message;
  const {imageSource, imageSourcePreview} = useImageSource(message);
  const [hasLoadEnded, setLoadEnded] = useState(false);
  // An Unknown status keeps the photo busy even after the picture has loaded. With a known status
  // and no full source it is not busy, yet the tap stays off, because there is nothing to open.
  const isBusy = status === ApiMessageDeliveryStatus.Unknown || (imageSource && !hasLoadEnded);
  const isBlurred = isOneView(message);

  const open = () => NavigationService.navigate('ViewPhoto', viewerParams(message));
  // Later children are drawn over earlier ones: the full picture hides the preview once it is
  // there, the notice covers both, and the spinner and the time lie on top.
  return (
    <WithTime {...props}>
      <MessageMenu
        message={message}
        label={strings['chat-message-photo-content-placeholder']}
        onSingleTap={imageSource && !isBusy ? open : undefined}
      >
        <View style={mediaStyles.box}>
          <Picture source={imageSourcePreview} isBlurred={isBlurred} />
          <Picture
            source={imageSource}
            isBlurred={isBlurred}
            onLoadEnd={() => setLoadEnded(true)}
          />
          {isBlurred && (
            <BlurDisappearingMessageOverlay
              disappearTime={meta.deleteAfter ?? 0}
              name={name}
              outgoing={outgoing}
            />
          )}
          {isBusy && <LoadingLayer />}
          {Boolean(meta.isSelfie || meta.isFromCamera) && (
            <PhotoMessageTime messageTime={timestamp} />
          )}
        </View>
      </MessageMenu>
    </WithTime>
  );
});
