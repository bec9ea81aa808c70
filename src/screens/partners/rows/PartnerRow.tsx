/*
 * Lays out a picture, some texts and an optional delete cross. The callbacks decide what can be
 * pressed: `onPress` turns picture and texts into one button, and `onDeletePress` adds the cross
 * beside that button, not inside it, so the two presses stay apart.
 */
import type {ReactNode} from 'react';
import {Image, TouchableOpacity, View} from 'react-native';
import {TouchableOpacity as Touchable} from '@/components/buttons';
import {createStyles, hitSlop, scaleSize} from '@/core/theme';
import {Resources} from '@/resources';

type PartnerRowProps = {
  /** At the left; without it the picture of nobody. */
  picture?: ReactNode;
  children: ReactNode;
  onPress?: () => void;
  /**
   * Read out for the cross, which has no text of its own.
   */
  deleteLabel?: string;
  onDeletePress?: () => void;
};

/** A partner, or somebody who may become one. */
export const PartnerRow = ({
  picture,
  children,
  onPress,
  deleteLabel,
  onDeletePress,
}: PartnerRowProps) => {
  const {images} = Resources;
  const person = (
    <>
      {picture ?? <Image source={images.avatarPlaceholderRound()} style={styles.photo} />}
      <View style={styles.texts}>{children}</View>
    </>
  );
  // Without `onPress` a plain view takes the same style, so the layout stays equal but no button
  // is announced.
  return (
    <View style={styles.row}>
      {onPress ? (
        <Touchable accessibilityRole="button" style={styles.person} onPress={onPress}>
          {person}
        </Touchable>
      ) : (
        <View style={styles.person}>{person}</View>
      )}
      {onDeletePress && (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={deleteLabel}
          hitSlop={hitSlop}
          onPress={onDeletePress}
        >
          <Image source={images.closeIconBlackSmall()} style={styles.icon} />
        </TouchableOpacity>
      )}
    </View>
  );
};

/**
 * The corner radius is half of this, which makes the picture a circle.
 */
const PHOTO = scaleSize(50);

const styles = createStyles({
  row: {flexDirection: 'row', alignItems: 'center', paddingVertical: scaleSize(12)},
  person: {flex: 1, flexDirection: 'row', alignItems: 'center', gap: scaleSize(12)},
  photo: {width: PHOTO, height: PHOTO, borderRadius: PHOTO / 2},
  texts: {flex: 1},
  icon: {width: scaleSize(24), height: scaleSize(24)},
});

/**
 * For callers that pass their own `picture`, so that it matches the placeholder.
 */
export const partnerPhoto = styles.photo;
