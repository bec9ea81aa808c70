import {useEffect, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import Animated from 'react-native-reanimated';
import {Redevu, RedevuEvents} from '@/analytics';
import type {User} from '@/api/adapters';
import {Button} from '@/components/buttons';
import {TitleText} from '@/components/texts';
import {createStyles, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {triggerHapticFeedback} from '@/core/utilities/triggerHapticFeedback';
import {useEffectEvent} from '@/hooks/useEffectEvent';
import {useStore} from '@/hooks/useStore';
import {NavigationService} from '@/navigation/NavigationService';
import {AppRoutes} from '@/navigation/routes';
import {VectorAnimation, type VectorAnimationHandle} from '@/platform/vectorAnimation';
import {Resources} from '@/resources';
import {strings} from '@/resources/strings';
import {context} from '@/stores/context';
import {formatNameAndAge} from '@/stores/profile/formatters';
import {cardWidth} from '../geometry';
import {Face, overlappingFace} from './Face';
import {useItemAnimations} from './useItemAnimations';

type MatchCardProps = {
  user: Partial<User> & Pick<User, 'id'>;
  /** Everything waits for the entrance; without it everything stands at its place. */
  withAnimation?: boolean;
  /** The entrance plays, once, when this turns true. */
  shouldAnimate?: boolean;
  onAnimationFinish?: () => void;
};

/** "It’s Mutual!": the back of a profile card, and from then on its first page. */
export const MatchCard = ({
  user,
  withAnimation = false,
  shouldAnimate = false,
  onAnimationFinish,
}: MatchCardProps) => {
  const me = useStore(context.user.profile.store, ({id = '', gender}) => ({id, gender}));
  const hearts = useRef<VectorAnimationHandle>(null);
  const [heartsDocument] = useState(() =>
    withAnimation ? Resources.animations.matchHearts() : undefined,
  );
  const [hasPlayed, setPlayed] = useState(false);
  const entrance = useItemAnimations();

  const enter = useEffectEvent(() => {
    entrance.animateItems();
    hearts.current?.play();
    triggerHapticFeedback();
  });
  useEffect(() => {
    if (shouldAnimate) {
      enter();
    }
  }, [shouldAnimate]);

  const finish = () => {
    setPlayed(true);
    onAnimationFinish?.();
  };

  const goToChat = () => {
    Redevu.trackEvent(RedevuEvents.LikedYouUsersMatchClickChat, {value: 'Go to Chat'});
    NavigationService.navigate(AppRoutes.Chat, {id: user.id});
  };

  const rising = withAnimation && entrance.itemsAnimatedStyle;
  return (
    <View style={[styles.card, shouldAnimate && !hasPlayed && styles.playing]}>
      {heartsDocument && (
        <VectorAnimation
          ref={hearts}
          source={heartsDocument}
          autoPlay={false}
          loop={false}
          resizeMode="cover"
          style={StyleSheet.absoluteFill}
          onFinish={finish}
        />
      )}
      <Animated.View style={rising}>
        <TitleText text={strings['match-title']} />
      </Animated.View>
      <View style={styles.avatars}>
        <Animated.View style={[overlappingFace, withAnimation && entrance.userAvatarAnimatedStyle]}>
          <Face id={user.id} gender={user.gender} />
        </Animated.View>
        <Animated.View style={withAnimation && entrance.currentUserAvatarAnimatedStyle}>
          <Face id={me.id} gender={me.gender} />
        </Animated.View>
      </View>
      <Animated.View style={[styles.foot, rising]}>
        <TitleText
          text={formatNameAndAge(user.name, user.age)}
          numberOfLines={2}
          style={styles.name}
        />
        <Button title={strings['match-button-go-to-chat']} onPress={goToChat} />
      </Animated.View>
    </View>
  );
};

const styles = createStyles({
  card: {
    width: cardWidth,
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleSizeByHeight(28),
    backgroundColor: '$perfume',
  },
  playing: {backgroundColor: '$frenchLilacLight'},
  avatars: {flexDirection: 'row'},
  foot: {alignSelf: 'stretch', gap: scaleSizeByHeight(36), paddingHorizontal: scaleSize(30)},
  name: {fontSize: scaleSize(25), lineHeight: scaleSize(25), textAlign: 'center'},
});
