import {Image, View} from 'react-native';
import {GenderIdentityPreferences} from '@/api/enumerations';
import {UserPhoto} from '@/components/photos/UserPhoto';
import {createStyles, scaleSize, scaleSizeByHeight} from '@/core/theme';
import type {ImageAddress} from '@/core/utilities/getMediaSource';
import {images} from '@/resources/images';

type PopularAvatarProps = {thumbnail?: ImageAddress; genderIdentity?: GenderIdentityPreferences};

/** A popular member's photo in a flame, with the sign of a like below it. */
export const PopularAvatar = ({thumbnail, genderIdentity}: PopularAvatarProps) => {
  const isMan = genderIdentity === GenderIdentityPreferences.Man;
  return (
    <View style={styles.block}>
      <Image
        source={images.popularUserAvatarBackground()}
        resizeMode="contain"
        style={styles.flame}
      />
      <UserPhoto
        source={thumbnail}
        defaultSource={isMan ? images.noAvatarMale() : images.noAvatarFemale()}
        style={styles.avatar}
      />
      <View style={styles.badge}>
        <Image source={images.addUserIcon()} style={styles.icon} />
      </View>
    </View>
  );
};

const AVATAR = scaleSizeByHeight(132);
const BADGE = scaleSize(60);

const styles = createStyles({
  block: {alignItems: 'center'},
  flame: {width: scaleSizeByHeight(140), height: scaleSizeByHeight(171)},
  avatar: {
    position: 'absolute',
    top: scaleSizeByHeight(58),
    width: AVATAR,
    height: AVATAR,
    borderRadius: AVATAR / 2,
  },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: BADGE,
    height: BADGE,
    marginTop: scaleSize(-16),
    borderRadius: BADGE / 2,
    backgroundColor: '$frenchLilacLight',
  },
  icon: {width: scaleSize(40), height: scaleSize(40)},
});
