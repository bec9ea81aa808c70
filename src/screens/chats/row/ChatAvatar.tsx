/*
 * Draws the round picture at the left of a chat row. The channel gets a fixed image, and a member
 * gets a photo with an online mark laid over its lower right edge.
 */
import {Image, StyleSheet, View} from 'react-native';
import type {User} from '@/api/adapters';
import {OnlineIndicator} from '@/components/presence/OnlineIndicator';
import {chatAvatarSize, scaleSize} from '@/core/theme';
import {useIsSubscriber} from '@/hooks/tags';
import {Resources} from '@/resources';
import {Avatar} from '@/screens/profileCard/Avatar';

type ChatAvatarProps = {member?: User; isChannel: boolean};

export const ChatAvatar = ({member, isChannel}: ChatAvatarProps) => {
  // Called before the channel returns early, because hooks must run in the same order at each
  // render. An AI member is marked as online for subscribers alone.
  const isSubscriber = useIsSubscriber();
  if (isChannel) {
    const source = Resources.images.orvelChatAvatar();
    return <Image source={source} resizeMode="contain" style={styles.avatar} />;
  }
  return (
    <View>
      <Avatar
        userId={member?.id}
        gender={member?.gender}
        basename={member?.thumbnail}
        blurHash={member?.thumbnailBlurHash}
        size={chatAvatarSize}
        style={styles.avatar}
      />
      <OnlineIndicator
        withBorder
        lastOnline={member?.lastOnline}
        isOnline={isSubscriber && member?.isAi}
        style={styles.presence}
      />
    </View>
  );
};

/**
 * Sets the circle and the mark together: unscaled, the mark starts 72 - 19 = 53 from the left.
 */
const SIZE = scaleSize(72);

const styles = StyleSheet.create({
  avatar: {width: SIZE, height: SIZE, borderRadius: SIZE / 2},
  presence: {position: 'absolute', bottom: 1, left: SIZE - scaleSize(19)},
});
