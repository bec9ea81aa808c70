import {Image} from 'expo-image';
import {type ReactNode, useState} from 'react';
import {Pressable, StyleSheet, View} from 'react-native';
import {ActivityIndicatorLottie} from '@/components/indicators';
import {TransitionView} from '@/components/motion/TransitionView';
import {createStyles, scaleSizeByHeight} from '@/core/theme';
import type {ImageAddress, MediaSource} from '@/core/utilities/getMediaSource';
import {useIsLate} from '@/hooks/useIsLate';
import {isBlurred, noPhotoImage, visibleSource} from './cardPhotos';
import {SpicyPicOverlay} from './SpicyPicOverlay';

type PhotoWithPreviewProps = {
  variant: 'feed' | 'profile';
  item?: MediaSource | null;
  index: number;
  gender?: string;
  name?: string;
  hasChatWithUser: boolean;
  onPress: () => void;
  /** Of the feed's first slide, which shows without a fade. */
  onLoadEnd?: () => void;
  /** Lies on the photo, but not on the notice of a blurred one. */
  children?: ReactNode;
};

/** A photo slide of a card, as large as its parent. */
export const PhotoWithPreview = ({
  variant,
  item,
  index,
  gender,
  name,
  hasChatWithUser,
  onPress,
  onLoadEnd,
  children,
}: PhotoWithPreviewProps) => {
  const isFeed = variant === 'feed';
  const source =
    item && visibleSource(item, isFeed ? 'feedScreenSource' : 'source', hasChatWithUser);
  if (!item || !source?.uri) {
    return (
      <View style={[styles.slide, styles[variant]]}>
        <Image
          source={noPhotoImage(gender)}
          contentFit="contain"
          accessibilityLabel="No photo"
          style={styles.noPhoto}
        />
        {children}
      </View>
    );
  }

  const isVeiled = isBlurred(item, hasChatWithUser);
  const {blurhash} = item;
  return (
    <Pressable
      role="button"
      aria-label={name ? `Photo of ${name}` : 'Photo'}
      style={[styles.slide, styles[variant]]}
      onPress={onPress}
    >
      <View key={source.uri} style={styles.layers}>
        <Image
          source={
            blurhash
              ? {blurhash, width: 16, height: 16}
              : visibleSource(item, 'previewSource', hasChatWithUser)
          }
          style={StyleSheet.absoluteFill}
        />
        {isFeed && index === 0 ? (
          <Photo source={source} onLoadEnd={onLoadEnd} />
        ) : (
          <FadingPhoto source={source} hasSpinner={!isVeiled} />
        )}
      </View>
      {children}
      {isVeiled && <SpicyPicOverlay name={name} variant={variant} />}
    </Pressable>
  );
};

const Photo = (props: {source: ImageAddress; onLoadEnd?: () => void}) => (
  <Image {...props} cachePolicy="memory-disk" loading="eager" style={StyleSheet.absoluteFill} />
);

/** A photo that the device has is there by then, and neither waited for nor faded in. */
const AT_ONCE = 150;

const FadingPhoto = ({source, hasSpinner}: {source: ImageAddress; hasSpinner: boolean}) => {
  const [isAwaited, setIsAwaited] = useState(true);
  const isLoading = useIsLate(AT_ONCE) && isAwaited;
  return (
    <>
      {isLoading && hasSpinner && <ActivityIndicatorLottie size="large" />}
      <TransitionView
        style={{
          ...StyleSheet.absoluteFill,
          opacity: isLoading ? 0 : 1,
          transitionProperty: 'opacity',
          transitionDuration: '400ms',
        }}
      >
        <Photo source={source} onLoadEnd={() => setIsAwaited(false)} />
      </TransitionView>
    </>
  );
};

const centered = {alignItems: 'center', justifyContent: 'center'} as const;

const styles = createStyles({
  slide: {flex: 1, ...centered},
  feed: {backgroundColor: '$black'},
  profile: {backgroundColor: '$alto'},
  layers: {...StyleSheet.absoluteFill, ...centered},
  noPhoto: {width: scaleSizeByHeight(214), height: scaleSizeByHeight(302)},
});
