/*
 * Shows a post's photo as two image layers that fill the same frame, and opens it through
 * PhotoButton. The preview is rendered first and therefore lies beneath the full photo.
 */
import {Image} from 'expo-image';
import {memo} from 'react';
import {StyleSheet} from 'react-native';
import {PhotoButton} from './PhotoButton';
import {frameOf, type MediumProps, useImageSource} from './postMedia';

/**
 * About 1.18, the shape of the preview made for posts with text. It also replaces a ratio of 0.
 */
const defaultImageAspectRatio = 1 / 0.85;
const FADE = 300;

/** The photo fades in over its preview, which stays when the photo does not come. */
export const OrvelChatPhotoMessage = memo((props: MediumProps) => {
  const {imageSource, imageSourcePreview} = useImageSource(props.orvelChatMessage);
  const aspectRatio = props.orvelChatMessage.meta?.aspectRatio || defaultImageAspectRatio;
  const layer = {cachePolicy: 'memory-disk', style: StyleSheet.absoluteFill} as const;
  return (
    <PhotoButton post={props} style={frameOf(props.isFullWidth, aspectRatio)}>
      <Image {...layer} source={imageSourcePreview} />
      <Image {...layer} source={imageSource} transition={FADE} />
    </PhotoButton>
  );
});
