// Where a message's medium is loaded from. A content that is refused gives no address.
import {useMemo} from 'react';
import {api} from '@/api';
import {photoMessagePreviewSize, photoMessageSize} from '@/core/theme';
import {mediaServer} from '@/core/utilities/getMediaSource';
import {dialogPhotoPath, dialogVideoFrame, isPlainPath} from '@/core/utilities/mediaPaths';
import {useStore} from '@/hooks/useStore';
import {context} from '@/stores/context';
import type {ChatMessage} from '@/stores/messages/chatMessage';

/** The address of a path on the media host. */
export const useMediaAddress = (path: string | undefined, suffix = '') => {
  const server = useStore(context.config.store, mediaServer);
  return path && server + path + suffix;
};

/**
 * `UserPhoto` adds the headers at each load. A browser loads again for every new record, so this one
 * stays while the message is read, delivered and so on.
 */
const useSource = (uri: string | undefined) => useMemo(() => (uri ? {uri} : undefined), [uri]);

/** A photo that was sent from here shows its own file, and needs no preview. */
export const useImageSource = ({sender, recipient, content, _source}: ChatMessage) => {
  const pathOf = (isPreview: boolean) =>
    content && !_source ? dialogPhotoPath(sender, recipient, content, isPreview) : undefined;
  const address = useMediaAddress(pathOf(false), photoMessageSize);
  const previewAddress = useMediaAddress(pathOf(true), photoMessagePreviewSize);
  return {
    imageSource: useSource(_source || address),
    imageSourcePreview: useSource(previewAddress),
  };
};

export const useVideoPreviewSource = ({sender, recipient, content, _preview}: ChatMessage) => {
  const address = useMediaAddress(content && dialogVideoFrame(sender, recipient, content));
  return {videoPreviewSource: useSource(_preview || address)};
};

export const aiPhotoAddress = ({content}: ChatMessage) =>
  isPlainPath(content) ? api.server + content : undefined;
