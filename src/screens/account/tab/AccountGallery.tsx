/*
 * Lays out the member's photos, newest first, followed by empty tiles for uploading more. The
 * photos come from the media store, so a finished upload or a removal changes the strip through
 * that store.
 */
import {useState} from 'react';
import {ScrollView, View} from 'react-native';
import {containerPadding, GalleryItem, GalleryItemEmpty, separatorWidth} from '@/components/media';
import {LabelText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {newestFirst} from '@/core/utilities/byCreation';
import {fillArrayWithUndefined} from '@/core/utilities/fillArrayWithUndefined';
import {getMediaBlurHash} from '@/core/utilities/mediaTags';
import {withLayoutAnimation} from '@/core/utilities/withLayoutAnimation';
import {useSelector} from '@/hooks/useSelector';
import {strings} from '@/resources/strings';
import {context} from '@/stores/context';

const FEWEST_SLOTS = 3;

/** The member's photos in a strip, behind at least one tile that adds another. */
export const AccountGallery = () => {
  const media = newestFirst(useSelector(context.user.media.selectors, 'media'));
  // No photos give 3 empty tiles, two photos give 1, and five photos make 6 slots with 1 empty.
  const slots = fillArrayWithUndefined(media, Math.max(FEWEST_SLOTS, media.length + 1));
  // Shared by the empty tiles: while one of them uploads, all are disabled.
  const [isUploading, setUploading] = useState(false);

  // Compares counts during the render, so the animation is requested before the changed strip is
  // laid out. Storing the new count at once ends the repetition; without it the component would
  // render endlessly.
  const [shownCount, setShownCount] = useState(media.length);
  if (shownCount !== media.length) {
    setShownCount(media.length);
    withLayoutAnimation(undefined);
  }
  return (
    <View>
      <ScrollView
        testID="account-strip"
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.strip}
        contentContainerStyle={styles.tiles}
      >
        {slots.map((item, place) =>
          item ? (
            <GalleryItem
              key={item.basename}
              basename={item.basename}
              blurHash={getMediaBlurHash(item.tags)}
            />
          ) : (
            <GalleryItemEmpty key={place} disabled={isUploading} setUploading={setUploading} />
          ),
        )}
      </ScrollView>
      <LabelText size="small" type="info" text={strings['account-gallery-text']} />
    </View>
  );
};

/**
 * The negative margin lets the strip scroll across the container's padding, and the same padding
 * inside brings the first tile back in line.
 */
const styles = createStyles({
  strip: {marginHorizontal: -containerPadding},
  // A tile's options reach beyond its top.
  tiles: {gap: separatorWidth, paddingVertical: scaleSize(8), paddingHorizontal: containerPadding},
});
