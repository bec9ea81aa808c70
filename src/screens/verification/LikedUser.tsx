import {memo} from 'react';
import {Image, View} from 'react-native';
import {notSpicy, thumbnailFilter} from '@/api/adapters';
import {UserGender} from '@/api/enumerations';
import {UserPhoto} from '@/components/photos/UserPhoto';
import {TitleText} from '@/components/texts';
import {
  chatAvatarSize,
  createStyles,
  deviceWidth,
  scaleSize,
  scaleSizeByHeight,
} from '@/core/theme';
import {getMediaBlurHash} from '@/core/utilities/mediaTags';
import {PhotoTransformation} from '@/core/utilities/photoTransformations';
import {Resources} from '@/resources';
import type {DelayedLike} from '@/stores/myLikes/delayedLikesAdapter';
import {formatNameAndAge} from '@/stores/profile/formatters';

const LONGEST_NAME = 8;
const KEPT_OF_LONGER = 6;

export const shortNameAndAge = ({name = '', age}: Partial<Pick<DelayedLike, 'name' | 'age'>>) =>
  formatNameAndAge(name.length > LONGEST_NAME ? `${name.slice(0, KEPT_OF_LONGER)}..` : name, age);

/** Somebody whom the member likes, locked until the member is verified. */
export const LikedUser = memo(({user = {}}: {user?: Partial<DelayedLike>}) => {
  const {images} = Resources;
  const photo = user.media?.find(thumbnailFilter) ?? user.media?.find(notSpicy);
  const nameAndAge = shortNameAndAge(user);
  return (
    <View style={styles.tile}>
      <View style={styles.photoArea}>
        <UserPhoto
          userId={user.userId}
          basename={photo?.basename}
          size={chatAvatarSize}
          transformation={PhotoTransformation.DetectFace}
          imageType="fast"
          blurHash={getMediaBlurHash(photo?.tags)}
          defaultSource={
            user.gender === UserGender.Male ? images.noAvatarMale() : images.noAvatarFemale()
          }
          style={styles.photo}
        />
        <View style={[styles.photo, styles.veil]}>
          <Image source={images.lockIcon()} style={styles.lock} />
        </View>
      </View>
      {nameAndAge !== '' && <TitleText text={nameAndAge} style={styles.name} />}
    </View>
  );
});

const DIAMETER = scaleSizeByHeight(86);

const styles = createStyles({
  // Three of them fill the row.
  tile: {width: (deviceWidth - 2 * scaleSize(24) - 2 * scaleSize(15)) / 3, alignItems: 'center'},
  photoArea: {marginBottom: scaleSizeByHeight(8)},
  photo: {width: DIAMETER, height: DIAMETER, borderRadius: DIAMETER / 2, overflow: 'hidden'},
  veil: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '$black3',
  },
  lock: {width: scaleSizeByHeight(28), height: scaleSizeByHeight(27)},
  name: {fontSize: 18, lineHeight: 24, textAlign: 'center'},
});
