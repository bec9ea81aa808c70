import {isBlurred} from '@/components/cards/cardPhotos';
import {accountAvatarSize, createStyles, scaleSize} from '@/core/theme';
import {useCurrentUserId} from '@/hooks/member';
import {useHasChatWith} from '@/hooks/useHasChatWith';
import {useMemberMedia} from '@/hooks/useMemberMedia';
import {Avatar} from '../Avatar';

type FaceProps = {
  id: string;
  gender?: string;
  /** Without a main photo the first of the others stands in. */
  orAnyPhoto?: boolean;
};

/** One of the two members of a match. */
export const Face = ({id, gender, orAnyPhoto = false}: FaceProps) => {
  const {thumbnailMedia, restMedia} = useMemberMedia(id);
  const photo = thumbnailMedia ?? (orAnyPhoto ? restMedia[0] : undefined);
  const isOwn = useCurrentUserId() === id;
  const isVeiled = isBlurred(photo, useHasChatWith(id, isOwn));
  return (
    <Avatar
      source={isVeiled ? photo?.sourceBlurred : undefined}
      userId={id}
      basename={photo?.basename}
      blurHash={photo?.blurhash}
      gender={gender}
      size={accountAvatarSize}
      style={styles.face}
    />
  );
};

/** For what holds the left face. */
export const overlappingFace = {zIndex: 1, marginRight: -scaleSize(24)};

const SIZE = scaleSize(107);

const styles = createStyles({
  face: {width: SIZE, height: SIZE, borderRadius: SIZE / 2, backgroundColor: '$alto'},
});
