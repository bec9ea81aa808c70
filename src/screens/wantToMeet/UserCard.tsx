import {StyleSheet} from 'react-native';
import Animated from 'react-native-reanimated';
import {CardGradient, noPhotoImage, visibleSource} from '@/components/cards';
import {UserPhoto} from '@/components/photos/UserPhoto';
import {createStyles, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {useHasChatWith} from '@/hooks/useHasChatWith';
import {useMemberMedia} from '@/hooks/useMemberMedia';
import {useUser} from '@/hooks/useUser';
import {ActionLabel} from './ActionLabel';
import {NameWithInfo} from './NameWithInfo';
import {UserCardBlur} from './UserCardBlur';
import {useCardStyles} from './useCardStyles';
import type {PileMotion} from './usePileMotion';

export const cardSize = {width: scaleSize(266), height: scaleSizeByHeight(370)};

type UserCardProps = {userId: string; index: number; isTopCard: boolean; motion: PileMotion};

/** One member of the pile. */
export const UserCard = ({userId, index, isTopCard, motion}: UserCardProps) => {
  const {user} = useUser(userId);
  const photo = useMemberMedia(userId, 'users').thumbnailMedia;
  const hasChat = useHasChatWith(userId);
  const moving = useCardStyles(motion, index);

  return (
    <Animated.View
      testID={`pile-card-${userId}`}
      aria-hidden={!isTopCard}
      style={[styles.card, moving.card]}
    >
      <UserPhoto
        source={photo ? visibleSource(photo, 'source', hasChat) : undefined}
        blurHash={photo?.blurhash}
        defaultSource={noPhotoImage(user.gender)}
        imageType="fast"
        style={StyleSheet.absoluteFill}
      />
      <CardGradient style={styles.gradient} />
      <NameWithInfo user={user} />
      {isTopCard ? (
        <>
          <Animated.View style={[StyleSheet.absoluteFill, styles.overlay, moving.overlay]} />
          <ActionLabel type="like" style={moving.like} />
          <ActionLabel type="dislike" style={moving.dislike} />
        </>
      ) : (
        <Animated.View key="cover" style={[StyleSheet.absoluteFill, moving.cover]}>
          <UserCardBlur motion={motion} index={index} />
        </Animated.View>
      )}
    </Animated.View>
  );
};

const styles = createStyles({
  card: {
    ...cardSize,
    position: 'absolute',
    borderRadius: scaleSize(24),
    overflow: 'hidden',
    backgroundColor: '$frenchLilacLight',
    // The pile takes the touches, and a browser would drag the picture.
    pointerEvents: 'none',
  },
  gradient: {height: '25%'},
  overlay: {backgroundColor: '$frenchLilacLight'},
});
