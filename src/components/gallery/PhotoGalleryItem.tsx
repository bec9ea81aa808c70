import {Image} from 'expo-image';
import {useEffect, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {isBlurred, noPhotoImage, SpicyPicOverlay, visibleSource} from '@/components/cards';
import {ActivityIndicatorLottie} from '@/components/indicators';
import {ImageZoom} from '@/components/photos/ImageZoom';
import {createStyles} from '@/core/theme';
import type {MediaSource} from '@/core/utilities/getMediaSource';
import {useEffectEvent} from '@/hooks/useEffectEvent';
import {PhotoFailure} from './PhotoFailure';
import type {Controls} from './useControls';

type PhotoGalleryItemProps = {
  item?: MediaSource | null;
  gender?: string;
  name?: string;
  /** Also true for one's own photos. */
  hasChatWithUser: boolean;
  /** Which overlay a blurred photo gets. */
  variant: 'feed' | 'profile';
  /** The gallery was opened by this photo: what its card shows stands here until it has come. */
  isOpening?: boolean;
  controls: Controls;
  /** While it is zoomed in one finger moves the photo: the gallery neither pages nor closes. */
  onZoomChange: (isZoomed: boolean) => void;
};

/** One photo of a gallery, whole, on black, to be pinched and tapped. */
export const PhotoGalleryItem = ({
  item,
  gender,
  name,
  hasChatWithUser,
  variant,
  isOpening,
  controls,
  onZoomChange,
}: PhotoGalleryItemProps) => {
  const [status, setStatus] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const [hasCardPhoto, setHasCardPhoto] = useState(false);
  const [isZoomed, setZoomed] = useState(false);
  const isDoubleTap = useRef(false);

  const zoom = (isIn: boolean) => {
    setZoomed(isIn);
    onZoomChange(isIn);
  };
  const endInteraction = (scale: number) => {
    // A double tap reports the scale that it is leaving.
    const isIn = isDoubleTap.current ? scale === 1 : scale !== 1;
    isDoubleTap.current = false;
    zoom(isIn);
    if (!isIn) {
      controls.displayControls();
    }
  };

  // The failure takes the place of the view whose taps would undo a zoom and bring the controls back.
  const rest = useEffectEvent(() => {
    if (isZoomed) {
      zoom(false);
    }
    controls.displayControls();
  });
  useEffect(() => (status === 'failed' ? rest() : undefined), [status]);

  const photo = item && visibleSource(item, 'fullScreenSource', hasChatWithUser);
  const isVeiled = isBlurred(item, hasChatWithUser);
  return (
    <View style={styles.page}>
      {status === 'loading' && item?.blurhash ? (
        <Image
          source={{blurhash: item.blurhash, width: Math.round(32 * item.aspectRatio), height: 32}}
          contentFit="contain"
          style={StyleSheet.absoluteFill}
        />
      ) : null}
      {status === 'loading' && isOpening && item && !item.isSpicy && (
        <Image
          source={variant === 'feed' ? item.feedScreenSource : item.source}
          // The feed's is a high part of the photo, a list's nearly the whole: each lies where it will be.
          contentFit={variant === 'feed' ? 'contain' : 'cover'}
          style={[styles.whole, {aspectRatio: item.aspectRatio}]}
          onLoad={() => setHasCardPhoto(true)}
        />
      )}
      {status === 'loading' && !isVeiled && !hasCardPhoto && (
        <ActivityIndicatorLottie size="large" isWhite />
      )}
      {status === 'failed' ? (
        <PhotoFailure onReload={() => setStatus('loading')} />
      ) : (
        <ImageZoom
          source={photo?.uri ? photo : noPhotoImage(gender)}
          accessibilityLabel={name ? `Photo of ${name}` : 'Photo'}
          style={StyleSheet.absoluteFill}
          isDoubleTapEnabled
          resetOnSingleTap
          minPanPointers={isZoomed ? 1 : 2}
          onLoadEnd={isLoaded => setStatus(isLoaded ? 'loaded' : 'failed')}
          onPinchStart={controls.hideControls}
          onSingleTapStart={() => {
            zoom(false);
            controls.toggleControls();
          }}
          onDoubleTapStart={() => {
            isDoubleTap.current = true;
            controls.hideControls();
          }}
          onInteractionEnd={endInteraction}
        />
      )}
      {isVeiled && status !== 'failed' && (
        <SpicyPicOverlay name={name} variant={variant} isCentered />
      )}
    </View>
  );
};

const styles = createStyles({
  whole: {width: '100%', maxHeight: '100%'},
  page: {flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '$black'},
});
