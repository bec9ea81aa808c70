/*
 * Draws a square tile with the current user's photo and, unless they are turned off, the options
 * button at its corner. A tap runs the caller's `onPress` or else opens the gallery at this photo,
 * which `basename` identifies for the image, the route and the options alike.
 */
import type {ImageStyle} from 'expo-image';
import {type StyleProp, View, type ViewStyle} from 'react-native';
import {TouchableOpacity} from '@/components/buttons';
import {UserPhoto} from '@/components/photos/UserPhoto';
import {accountAvatarSize, createStyles} from '@/core/theme';
import {PhotoTransformation} from '@/core/utilities/photoTransformations';
import {useCurrentUserId} from '@/hooks/member';
import {useNavigation} from '@/hooks/navigation';
import {AppRoutes} from '@/navigation/routes';
import {GalleryItemOptions} from './GalleryItemOptions';
import {itemSize, tileStyles} from './galleryMetrics';

type GalleryItemProps = {
  basename: string;
  /**
   * Goes to the tile, not to the outer view that the options button is placed against: a top or
   * right margin here would part the two.
   */
  style?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  /** Without its options a tile takes no taps either. */
  showOptions?: boolean;
  blurHash?: string;
  /** In place of the member's own gallery. */
  onPress?: () => void;
};

/** One of the member's own photos. */
export const GalleryItem = ({
  basename,
  style,
  imageStyle,
  showOptions = true,
  blurHash,
  onPress,
}: GalleryItemProps) => {
  const userId = useCurrentUserId();
  const navigation = useNavigation();
  const openGallery = () => navigation.navigate(AppRoutes.AccountMediaGallery, {basename});
  // The options are a sibling of the tile because they stick out of its corner, and the tile clips
  // what overflows.
  return (
    <View>
      <TouchableOpacity
        accessibilityLabel="Photo"
        disabled={!showOptions}
        style={[tileStyles.tile, tileStyles.clipped, style]}
        onPress={onPress ?? openGallery}
      >
        <UserPhoto
          userId={userId}
          basename={basename}
          size={accountAvatarSize}
          transformation={PhotoTransformation.DetectFace}
          imageType="fast"
          blurHash={blurHash}
          placeholder={blurHash ? undefined : 'avatar'}
          style={[styles.photo, imageStyle]}
        />
      </TouchableOpacity>
      {showOptions && <GalleryItemOptions basename={basename} />}
    </View>
  );
};

const styles = createStyles({photo: {width: itemSize, height: itemSize}});
