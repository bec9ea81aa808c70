import {Image, type ImageProps} from 'expo-image';
import type {LayoutChangeEvent, StyleProp, ViewStyle} from 'react-native';
import {StyleSheet, View} from 'react-native';
import {GestureDetector} from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import {useZoomGestures, type ZoomEvents, type ZoomSettings} from './useZoomGestures';

type ImageZoomProps = Partial<ZoomSettings> &
  ZoomEvents & {
    source: ImageProps['source'];
    style?: StyleProp<ViewStyle>;
    resizeMode?: ImageProps['contentFit'];
    accessibilityLabel?: string;
    /** After a failure it follows `onError`, with false. */
    onLoadEnd?: (isLoaded: boolean) => void;
    onError?: () => void;
  };

/** A photo that can be pinched, dragged and tapped to zoom. A new key loads it again. */
export const ImageZoom = ({
  source,
  style,
  resizeMode = 'contain',
  accessibilityLabel,
  onLoadEnd,
  onError,
  isDoubleTapEnabled = false,
  doubleTapScale = 2,
  resetOnSingleTap = false,
  minPanPointers = 2,
  ...events
}: ImageZoomProps) => {
  const {gesture, imageStyle, setSize} = useZoomGestures(
    {isDoubleTapEnabled, doubleTapScale, resetOnSingleTap, minPanPointers},
    events,
  );
  const measure = ({nativeEvent: {layout}}: LayoutChangeEvent) => setSize(layout);
  return (
    <GestureDetector gesture={gesture}>
      <View style={[styles.window, style]} onLayout={measure}>
        <Animated.View style={[StyleSheet.absoluteFill, imageStyle]}>
          <Image
            source={source}
            contentFit={resizeMode}
            // A browser's mouse would drag the file instead.
            draggable={false}
            style={StyleSheet.absoluteFill}
            accessibilityLabel={accessibilityLabel}
            onLoad={() => onLoadEnd?.(true)}
            onError={() => {
              onError?.();
              onLoadEnd?.(false);
            }}
          />
        </Animated.View>
      </View>
    </GestureDetector>
  );
};

const styles = StyleSheet.create({window: {overflow: 'hidden'}});
