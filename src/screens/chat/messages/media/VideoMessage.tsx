/*
 * Shows a video message as a still frame in a fixed box, and opens the 'ViewVideo' route on a
 * single tap. The frame's source comes from the message, while `useFrameReloads` says when the
 * frame is asked for again and when it is there. What lies over the frame is drawn in the order it
 * is written, so the duration comes last and nothing in the box covers it.
 */
import {memo} from 'react';
import {View} from 'react-native';
import {ApiMessageDeliveryStatus} from '@/api/enumerations';
import {createStyles, scaleSize} from '@/core/theme';
import {NavigationService} from '@/navigation/NavigationService';
import {strings} from '@/resources/strings';
import {MessageMenu} from '../MessageMenu';
import type {MessageViewProps} from '../messageViewProps';
import {WithTime} from '../WithTime';
import {BlurDisappearingMessageOverlay} from './BlurDisappearingMessageOverlay';
import {LoadingLayer} from './LoadingLayer';
import {useVideoPreviewSource} from './mediaSources';
import {mediaStyles} from './mediaStyles';
import {PhotoMessageTime} from './PhotoMessageTime';
import {Picture} from './Picture';
import {useFrameReloads} from './useFrameReloads';
import {VideoMessageDuration} from './VideoMessageDuration';
import {isOneView, viewerParams} from './viewerParams';

export const VideoMessage = memo((props: MessageViewProps) => {
  const {message, name} = props;
  const {meta, outgoing, status, timestamp, _source} = message;
  const {videoPreviewSource: frame} = useVideoPreviewSource(message);
  // A failed load raises `attempt` after a pause. As the key of `Picture` it mounts a new one,
  // which loads the same address afresh.
  const {attempt, hasLoaded, onLoadEnd} = useFrameReloads();
  // With no frame there is nothing to wait for, so then only an unknown delivery status shows the
  // loading layer.
  const isLoading = Boolean(frame) && !hasLoaded;
  // An own video may have no frame until it is uploaded.
  const canOpen = frame ? hasLoaded : Boolean(_source);
  const isBlurred = isOneView(message);
  // A message without a video record gives NaN here. NaN > 0 is false, so it draws no duration,
  // and neither does 0.
  const duration = Number(meta.video?.duration);

  const open = () => NavigationService.navigate('ViewVideo', viewerParams(message));
  return (
    <WithTime {...props}>
      <MessageMenu
        message={message}
        label={strings['chat-message-video-content-placeholder']}
        onSingleTap={canOpen ? open : undefined}
      >
        <View style={mediaStyles.box}>
          <Picture key={attempt} source={frame} isBlurred={isBlurred} onLoadEnd={onLoadEnd} />
          {isBlurred && (
            <BlurDisappearingMessageOverlay
              disappearTime={meta.deleteAfter ?? 0}
              name={name}
              outgoing={outgoing}
              isVideo
            />
          )}
          {(isLoading || status === ApiMessageDeliveryStatus.Unknown) && <LoadingLayer />}
          {Boolean(meta.isFromCamera) && <PhotoMessageTime messageTime={timestamp} />}
          {duration > 0 && <VideoMessageDuration duration={duration} style={styles.duration} />}
        </View>
      </MessageMenu>
    </WithTime>
  );
});

const styles = createStyles({
  duration: {position: 'absolute', top: scaleSize(18), left: scaleSize(17)},
});
