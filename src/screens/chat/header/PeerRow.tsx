/*
 * Shows the picture and name of the other member in the chat header, as a button if `onPress` is
 * given and as a disabled heading if not. The Orvel chat takes a fixed image and name from the
 * resources. Elsewhere both come from `user`, with a presence mark for subscribers and a verified
 * badge after the name.
 */
import {Image, View} from 'react-native';
import {TouchableOpacity} from '@/components/buttons';
import {OnlineIndicator} from '@/components/presence/OnlineIndicator';
import {LabelText} from '@/components/texts';
import {VerifiedIcon} from '@/components/VerifiedIcon';
import {chatAvatarSize, createStyles, DisplayPlace, scaleSize} from '@/core/theme';
import {useIsSubscriber} from '@/hooks/tags';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {Avatar} from '../../profileCard/Avatar';
import type {Peer} from '../useChat';

type PeerRowProps = {
  user: Peer;
  /**
   * Replaces the avatar and name of `user` with fixed ones and leaves out the presence mark.
   */
  isOrvelChat: boolean;
  /** A badge or the shield stands at the bar's other end. */
  isNarrow: boolean;
  onPress?: () => void;
};

/** Who the chat is with. */
export const PeerRow = ({user, isOrvelChat, isNarrow, onPress}: PeerRowProps) => {
  // This is about the member who looks at the header, not about `user`.
  const isSubscriber = useIsSubscriber();
  // An AI companion is passed on as online and gets no verified badge, even with an approved
  // photo.
  return (
    <TouchableOpacity
      accessibilityRole={onPress ? 'button' : 'header'}
      disabled={!onPress}
      style={styles.row}
      onPress={onPress}
    >
      {isOrvelChat ? (
        <Image source={images.orvelChatAvatar()} resizeMode="contain" style={styles.avatar} />
      ) : (
        <View>
          <Avatar
            userId={user.id}
            basename={user.thumbnail}
            blurHash={user.thumbnailBlurHash}
            gender={user.gender}
            size={chatAvatarSize}
            style={styles.avatar}
          />
          {isSubscriber && (
            <OnlineIndicator
              withBorder
              isOnline={user.isAi}
              lastOnline={user.lastOnline}
              style={styles.presence}
            />
          )}
        </View>
      )}
      <LabelText
        text={isOrvelChat ? strings['orvel-chat-default-name'] : user.name}
        numberOfLines={1}
        style={[styles.name, isNarrow && styles.narrowName]}
      />
      {user.hasApprovedPhoto && !user.isAi && (
        <VerifiedIcon disabled size="small" place={DisplayPlace.Chat} style={styles.verified} />
      )}
    </TouchableOpacity>
  );
};

/**
 * The presence mark starts 30 into an avatar 40 wide and hangs 1 below its foot, so it overlaps
 * the lower right edge. A narrow name gives up 25 of its 190 to the icon at the bar's other end.
 * The verified badge lets touches through to the row.
 */
const styles = createStyles({
  row: {flexDirection: 'row', alignItems: 'center', flexShrink: 1},
  avatar: {width: scaleSize(40), height: scaleSize(40), borderRadius: scaleSize(20)},
  presence: {position: 'absolute', bottom: -1, left: scaleSize(30)},
  name: {
    flexShrink: 1,
    maxWidth: scaleSize(190),
    marginLeft: scaleSize(12),
    fontSize: scaleSize(18),
    lineHeight: scaleSize(24),
  },
  narrowName: {maxWidth: scaleSize(165)},
  verified: {marginLeft: scaleSize(4), pointerEvents: 'none'},
});
