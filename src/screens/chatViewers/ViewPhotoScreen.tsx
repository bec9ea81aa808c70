import {useDeferredValue, useRef, useState} from 'react';
import {View} from 'react-native';
import {ClosingDrag} from '@/components/closingDrag/ClosingDrag';
import {dialogPhotoPath} from '@/core/utilities/mediaPaths';
import type {ScreenProps} from '@/navigation/types';
import {useMediaAddress} from '../chat/messages/media/mediaSources';
import {startPhotoTiming} from './photoTiming';
import {ScreenHeader} from './ScreenHeader';
import {useViewer} from './useViewer';
import {ViewedPhoto} from './ViewedPhoto';
import {viewerStyles} from './viewerStyles';

/** One photo of a chat on the whole screen. Here a one-view photo is seen, and used up. */
export const ViewPhotoScreen = ({route: {params}}: ScreenProps<'ViewPhoto'>) => {
  const {senderId, recipientId, basename, _source, messageId, messageMeta} = params;
  const deleteAfter = messageMeta?.deleteAfter ?? null;
  const viewer = useViewer('photo', params, {staysOpen: deleteAfter === 0});
  const [isZoomed, setZoomed] = useState(false);
  // The frame of the press has enough to do with the new screen; the photo comes in the next.
  const hasBegun = useDeferredValue(true, false);

  const pathOf = (isPreview: boolean) =>
    basename && !viewer.isOfChannel
      ? dialogPhotoPath(senderId, recipientId, basename, isPreview)
      : undefined;
  const path = pathOf(false);
  const address = useMediaAddress(path);
  const previewAddress = useMediaAddress(pathOf(true));

  const [openedAt] = useState(Date.now);
  const isTimed = useRef(false);
  const startTiming = () => {
    // A photo that arrives while the viewer slides away has not been seen.
    if (deleteAfter !== null && messageId !== undefined && viewer.isOpen() && !isTimed.current) {
      isTimed.current = true;
      const isIncoming = Boolean(params.shouldSendDisappearRequest);
      startPhotoTiming({
        deleteAfter,
        isIncoming,
        openedAt,
        reportSeen: viewer.reportSeen,
        close: viewer.close,
      });
    }
  };

  return (
    <View testID="photo-viewer" style={viewerStyles.screen}>
      <ScreenHeader
        userId={viewer.userId}
        file={path}
        canReport={viewer.canReport}
        onClose={viewer.close}
      />
      <ClosingDrag
        isDownOnly
        enabled={!isZoomed}
        onClose={viewer.close}
        style={viewerStyles.screen}
      >
        {hasBegun && (
          <ViewedPhoto
            uri={_source || address}
            previewUri={_source || previewAddress}
            isFromServer={!_source}
            isZoomed={isZoomed}
            onZoomChange={setZoomed}
            onShown={startTiming}
          />
        )}
      </ClosingDrag>
    </View>
  );
};
