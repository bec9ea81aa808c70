import {chatAvatarSize, scaleSize} from '@/core/theme';
import type {MediaSource} from '@/core/utilities/getMediaSource';
import {Avatar} from '@/screens/profileCard/Avatar';

type RoundAvatarProps = {
  user: {userId: string; gender?: string | null};
  photo: MediaSource | null;
  /** Before scaling. */
  across: number;
};

export const RoundAvatar = ({user, photo, across}: RoundAvatarProps) => {
  const size = scaleSize(across);
  return (
    <Avatar
      userId={user.userId}
      gender={user.gender}
      basename={photo?.basename}
      blurHash={photo?.blurhash}
      // Also this small, a spicy photo is never shown clearly in a list.
      source={photo?.isSpicy ? photo.sourceBlurred : undefined}
      size={chatAvatarSize}
      style={{width: size, height: size, borderRadius: size / 2}}
    />
  );
};
