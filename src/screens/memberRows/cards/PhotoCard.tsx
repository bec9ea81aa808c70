import {Image} from 'expo-image';
import {useState} from 'react';
import {Pressable, StyleSheet, View} from 'react-native';
import type {User} from '@/api/adapters';
import {noPhotoImage, visibleSource} from '@/components/cards/cardPhotos';
import {ActivityIndicatorLottie} from '@/components/indicators';
import {TransitionView} from '@/components/motion/TransitionView';
import {createStyles, scaleSize} from '@/core/theme';
import type {MediaSource} from '@/core/utilities/getMediaSource';
import {Resources} from '@/resources';
import {StatusIndicator} from '@/screens/profileCard/StatusIndicator';
import {type CardPlace, cardRadius, getCardSizeStyle, largeCardSize} from '../cardSizes';

type PhotoCardProps = CardPlace & {
  user: User;
  /** Nothing for a member without photos. */
  photo?: MediaSource;
  /** The main photo carries the member's presence. */
  isMain: boolean;
  onPress: () => void;
};

export const PhotoCard = ({
  user,
  photo,
  isMain,
  rowIndex,
  columnIndex,
  onPress,
}: PhotoCardProps) => {
  const frame = [styles.card, getCardSizeStyle(rowIndex, columnIndex)];
  const presence = isMain && <StatusIndicator user={user} style={styles.presence} />;
  if (!photo?.source.uri) {
    return (
      <View style={frame}>
        <Image
          source={noPhotoImage(user.gender)}
          contentFit="contain"
          accessibilityLabel="No photo"
          style={StyleSheet.absoluteFill}
        />
        {presence}
      </View>
    );
  }
  return (
    <Pressable
      role="button"
      aria-label={`Photo of ${user.name ?? ''}`}
      style={frame}
      onPress={onPress}
    >
      <Layers photo={photo} />
      {photo.isSpicy && <SpicyPicOverlay />}
      {presence}
    </Pressable>
  );
};

/** In a list a spicy photo is blurred for everybody, also for those who chat with its owner. */
const Layers = ({photo}: {photo: MediaSource}) => {
  const source = visibleSource(photo, 'source', false);
  const [endedUri, setEndedUri] = useState<string>();
  const isLoading = endedUri !== source.uri;
  const {blurhash} = photo;
  return (
    <>
      {!blurhash && (
        <TransitionView
          key={source.uri}
          style={{
            ...StyleSheet.absoluteFill,
            opacity: isLoading ? 1 : 0,
            transitionProperty: 'opacity',
            transitionDuration: '200ms',
          }}
        >
          <Image
            source={visibleSource(photo, 'previewSource', false)}
            style={StyleSheet.absoluteFill}
          />
        </TransitionView>
      )}
      <Image
        source={source}
        // A recycled card keeps its view, but must not show its former photo while the next loads.
        recyclingKey={source.uri}
        placeholder={blurhash ? {blurhash, width: 16, height: 16} : undefined}
        placeholderContentFit="cover"
        cachePolicy="memory-disk"
        loading="eager"
        style={styles.photo}
        onLoadEnd={() => setEndedUri(source.uri)}
      />
      {isLoading && <ActivityIndicatorLottie size="small" />}
    </>
  );
};

const SpicyPicOverlay = () => (
  <View testID="spicy-overlay" style={styles.veil}>
    <Image source={Resources.images.spicyIcon2()} contentFit="contain" style={styles.spicyIcon} />
  </View>
);

const centered = {alignItems: 'center', justifyContent: 'center'} as const;

const styles = createStyles({
  card: {...centered, borderRadius: cardRadius, overflow: 'hidden', backgroundColor: '$alto'},
  photo: {...largeCardSize, position: 'absolute'},
  presence: {top: scaleSize(10), left: scaleSize(10)},
  veil: {...StyleSheet.absoluteFill, ...centered, backgroundColor: '$black2'},
  spicyIcon: {width: scaleSize(112), height: scaleSize(74), marginBottom: scaleSize(10)},
});
