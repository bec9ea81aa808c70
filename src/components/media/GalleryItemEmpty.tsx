import {memo, useEffect} from 'react';
import {Image, type ImageStyle, type StyleProp, View, type ViewStyle} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {TouchableOpacity} from '@/components/buttons';
import {ActivityIndicatorLottie} from '@/components/indicators';
import {createStyles, scaleSize} from '@/core/theme';
import {useAddMediaActions} from '@/hooks/media/useAddMediaActions';
import {useUploadProgress} from '@/hooks/media/useUploadProgress';
import {useEffectEvent} from '@/hooks/useEffectEvent';
import {Resources} from '@/resources';
import {tileStyles} from './galleryMetrics';

type GalleryItemEmptyProps = {
  style?: StyleProp<ViewStyle>;
  plusIconStyle?: StyleProp<ImageStyle>;
  /** Hears whether an upload is under way; its owner disables tiles and buttons meanwhile. */
  setUploading: (isUploading: boolean) => void;
  disabled?: boolean;
  /** In place of the sheet that offers camera and library. */
  onPress?: () => void;
  /** A photo that the owner's own sheet has picked and uploads. */
  selectedMedia?: {uri?: string};
};

/** Adds a photo; while that is uploaded it shows there already. */
export const GalleryItemEmpty = memo(
  ({
    style,
    plusIconStyle,
    setUploading,
    disabled,
    onPress,
    selectedMedia,
  }: GalleryItemEmptyProps) => {
    const {openAddMediaActionsSheet, selectedMedia: ownSelection} = useAddMediaActions();
    const uri = (ownSelection ?? selectedMedia)?.uri;
    // A picked photo may have to wait for a removal that is still on its way.
    const isUploading = Boolean(useUploadProgress() || uri);

    const report = useEffectEvent(setUploading);
    useEffect(() => report(isUploading), [isUploading]);
    useEffect(() => () => report(false), []);

    if (uri) {
      return (
        <View style={[tileStyles.tile, tileStyles.clipped, style]}>
          <Image source={{uri}} style={styles.cover} accessibilityLabel="Photo being added" />
          <View style={[styles.cover, styles.veil]} />
          <ActivityIndicatorLottie size="small" />
        </View>
      );
    }

    const addPhoto = () => {
      openAddMediaActionsSheet();
      Redevu.trackEventLazy(RedevuEvents.ProfileClickAddPhoto);
    };
    return (
      <TouchableOpacity
        accessibilityLabel="Add a photo"
        disabled={disabled}
        style={[tileStyles.tile, styles.empty, style]}
        onPress={onPress ?? addPhoto}
      >
        <Image source={Resources.images.plusIcon()} style={[styles.plus, plusIconStyle]} />
      </TouchableOpacity>
    );
  },
);

const styles = createStyles($ => ({
  cover: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    width: '100%',
    height: '100%',
  },
  veil: {backgroundColor: '$white5'},
  empty: {backgroundColor: '$newTextInputBorderColor'},
  plus: {width: scaleSize(24), height: scaleSize(24), tintColor: $.$woodSmoke},
}));
