/*
 * Shows the member's photo as a tilted cut-out with stamps laid over it. The moderation result
 * picks one of three fixed layouts, and PhotoButton around them opens the photo. The result is
 * also reported to analytics when it is shown.
 */
import {Image} from 'expo-image';
import {memo, useEffect} from 'react';
import {View} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {createStyles, scaleSize} from '@/core/theme';
import {images} from '@/resources/images';
import type {PostProps} from '../postParts';
import {MaskedPhoto, maskedPhotoSize} from './MaskedPhoto';
import {PhotoButton} from './PhotoButton';
import {useImageSource} from './postMedia';

// The stamps are placed by the photo's box as it is before its tilt.
const SPICY = {
  tilt: [{rotate: '-5.18deg'}, {translateX: 30}],
  stamps: [
    {image: images.orvelChatSpicyPhoto1, place: {width: 93, height: 95, left: 170, bottom: 20}},
    {image: images.orvelChatSpicyPhoto2, place: {width: 34, height: 39, left: 10, top: 0}},
  ],
};
/**
 * The order within tilt matters, because the shift runs along the axis that is already turned.
 * Here 25 points at 5.07 degrees move the photo about 24.9 to the right and 2.2 down.
 */
const REJECTED = {
  tilt: [{rotate: '5.07deg'}, {translateX: 25}],
  stamps: [
    {image: images.orvelChatRejectedPhoto, place: {width: 81, height: 75, left: 168, bottom: 100}},
  ],
};
/**
 * Serves every result other than 'spicy' and 'rejected'. The stamp reaches from 162 to 259, past
 * the box's width of 183, so it hangs over the right edge.
 */
const APPROVED = {
  tilt: [{rotate: '-3.64deg'}, {translateX: 15}],
  stamps: [
    {image: images.orvelChatApprovedPhoto, place: {width: 97, height: 114, left: 162, bottom: 20}},
  ],
};

/** A photo of the member's, stamped with what its moderation has decided. */
export const OrvelChatModeratedPhotoMessage = memo((props: PostProps) => {
  const result = props.orvelChatMessage.meta.aiDecision;
  const {imageSource} = useImageSource(props.orvelChatMessage);
  const {tilt, stamps} = result === 'spicy' ? SPICY : result === 'rejected' ? REJECTED : APPROVED;

  // Runs after mounting and again only when the result changes, so other renders send no further
  // event.
  useEffect(() => {
    Redevu.trackEvent(RedevuEvents.OrvelChatMessagePhotoModerationReceivedShown, {result});
  }, [result]);

  // A stamp's left is also its key, so the stamps of one layout must differ in it, as 170 and 10
  // do.
  return (
    <PhotoButton post={props} style={styles.frame}>
      <View style={maskedPhotoSize}>
        <View style={{transform: tilt}}>
          <MaskedPhoto imageSource={imageSource} />
        </View>
        {stamps.map(({image, place}) => (
          <Image key={place.left} source={image()} style={[styles.stamp, place]} />
        ))}
      </View>
    </PhotoButton>
  );
});

const styles = createStyles({
  frame: {height: 235, marginTop: scaleSize(20), marginBottom: scaleSize(10)},
  stamp: {position: 'absolute'},
});
