import {Image} from 'expo-image';
import {useMemo, useRef, useState} from 'react';
import {StyleSheet} from 'react-native';
import Animated, {useAnimatedStyle, withTiming} from 'react-native-reanimated';
import {PhotoFailure} from '@/components/gallery/PhotoFailure';
import {ActivityIndicatorLottie} from '@/components/indicators';
import {ImageZoom} from '@/components/photos/ImageZoom';
import {withCurrentHeaders} from '@/components/photos/photoSource';
import {strings} from '@/resources/strings';
import {viewerStyles} from './viewerStyles';

type ViewedPhotoProps = {
  /** None for a base name that was refused. */
  uri?: string;
  previewUri?: string;
  /** Any other address is a file, or somebody else's word: it never gets the token. */
  isFromServer: boolean;
  /** While it is zoomed in one finger moves the photo. */
  isZoomed: boolean;
  onZoomChange: (isZoomed: boolean) => void;
  /** The full photo has loaded. */
  onShown: () => void;
};

/** A browser loads again for every new record. */
const useSource = (uri: string | undefined, isFromServer: boolean) =>
  useMemo(() => uri && (isFromServer ? withCurrentHeaders({uri}) : {uri}), [uri, isFromServer]);

/** The preview, and in its place the full photo once that has loaded. */
export const ViewedPhoto = (props: ViewedPhotoProps) => {
  const {uri, previewUri, isFromServer, isZoomed, onZoomChange, onShown} = props;
  const [status, setStatus] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const source = useSource(uri, isFromServer);
  const preview = useSource(previewUri, isFromServer);
  const isDoubleTap = useRef(false);

  const isLoaded = status === 'loaded';
  const previewStyle = useAnimatedStyle(() => ({opacity: withTiming(isLoaded ? 0 : 1)}));
  const photoStyle = useAnimatedStyle(() => ({opacity: withTiming(isLoaded ? 1 : 0)}));

  const endLoad = (hasLoaded: boolean) => {
    setStatus(hasLoaded ? 'loaded' : 'failed');
    if (hasLoaded) {
      onShown();
    } else {
      onZoomChange(false);
    }
  };
  const endInteraction = (scale: number) => {
    // A double tap reports the scale that it is leaving.
    onZoomChange(isDoubleTap.current ? scale === 1 : scale !== 1);
    isDoubleTap.current = false;
  };

  if (!source) {
    return null;
  }
  // The preview goes too: through it a one-view photo could be looked at for ever.
  if (status === 'failed') {
    return <PhotoFailure onReload={() => setStatus('loading')} />;
  }
  return (
    <>
      <Animated.View aria-hidden style={[StyleSheet.absoluteFill, previewStyle]}>
        <Image source={preview} contentFit="contain" style={StyleSheet.absoluteFill} />
      </Animated.View>
      <Animated.View style={[StyleSheet.absoluteFill, photoStyle]}>
        <ImageZoom
          source={source}
          accessibilityLabel={strings['chat-message-photo-content-placeholder']}
          style={StyleSheet.absoluteFill}
          isDoubleTapEnabled
          resetOnSingleTap
          minPanPointers={isZoomed ? 1 : 2}
          onLoadEnd={endLoad}
          onSingleTapStart={() => onZoomChange(false)}
          onDoubleTapStart={() => {
            isDoubleTap.current = true;
          }}
          onInteractionEnd={endInteraction}
        />
      </Animated.View>
      {isFromServer && !isLoaded && (
        <ActivityIndicatorLottie size="large" isWhite style={viewerStyles.spinner} />
      )}
    </>
  );
};
