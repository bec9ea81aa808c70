import {useEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import Animated from 'react-native-reanimated';
import {Redevu, type RedevuEvents} from '@/analytics';
import {Button} from '@/components/buttons';
import {closeScreen} from '@/components/modals/closeScreen';
import {ModalScreenContainer} from '@/components/modals/ModalScreenContainer';
import {buttonWidth} from '@/components/modals/modalScreenStyles';
import {UserPhoto} from '@/components/photos/UserPhoto';
import {LabelText, TitleText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {useCurrentUserId} from '@/hooks/member';
import {useNavigation} from '@/hooks/navigation';
import {useEffectEvent} from '@/hooks/useEffectEvent';
import {useMemberMedia} from '@/hooks/useMemberMedia';
import {useUser} from '@/hooks/useUser';
import {VectorAnimation} from '@/platform/vectorAnimation';
import {Resources} from '@/resources';
import {useItemAnimations} from '@/screens/profileCard/match/useItemAnimations';
import {
  RatingCollectorService,
  TriggerRatingCollectionPlace,
} from '@/services/rating/RatingCollectorService';

type PartnershipModalProps = {
  /** The new partner. */
  userId?: string;
  /** In both texts "{0}" stands for the partner's name. */
  title: string;
  subtitle: string;
  isPartnerFirst?: boolean;
  events: Record<'shown' | 'pressed' | 'closed', RedevuEvents>;
};

const Portrait = ({userId}: {userId: string}) => {
  const photo = useMemberMedia(userId).thumbnailMedia;
  return (
    <UserPhoto
      source={photo?.source}
      blurHash={photo?.blurhash}
      defaultSource={Resources.images.avatarPlaceholderRound()}
      imageType="fast"
      resizeMode="cover"
      style={styles.portrait}
    />
  );
};

/** Celebrates that two members have become partners. */
export const PartnershipModal = ({
  userId = '',
  title,
  subtitle,
  isPartnerFirst,
  events,
}: PartnershipModalProps) => {
  const {strings, animations} = Resources;
  const navigation = useNavigation();
  const ownId = useCurrentUserId();
  const {name = ''} = useUser(userId).user;
  const [celebration] = useState(() => animations.partners());
  const entrance = useItemAnimations(isPartnerFirst);

  const enter = useEffectEvent(() => {
    Redevu.trackEvent(events.shown);
    RatingCollectorService.shared().triggerRateAppModalSoon(
      TriggerRatingCollectionPlace.PartnerAdded,
    );
    entrance.animateItems();
  });
  useEffect(() => enter(), []);

  return (
    <ModalScreenContainer
      contentContainerStyle={styles.card}
      onClose={() => Redevu.trackEvent(events.closed)}
    >
      <VectorAnimation
        source={celebration}
        autoPlay
        loop={false}
        resizeMode="cover"
        style={StyleSheet.absoluteFill}
      />
      <View style={styles.portraits}>
        <Animated.View style={[styles.above, entrance.userAvatarAnimatedStyle]}>
          <Portrait userId={userId} />
        </Animated.View>
        <Animated.View style={entrance.currentUserAvatarAnimatedStyle}>
          <Portrait userId={ownId} />
        </Animated.View>
      </View>
      <Animated.View style={[styles.words, entrance.itemsAnimatedStyle]}>
        <TitleText text={strings.formatString(title, name)} style={styles.title} />
        <LabelText text={strings.formatString(subtitle, name)} style={styles.subtitle} />
        <Button
          title={strings['yes-with-sign']}
          style={styles.button}
          onPress={() => closeScreen(navigation, () => Redevu.trackEvent(events.pressed))}
        />
      </Animated.View>
    </ModalScreenContainer>
  );
};

const PORTRAIT = scaleSize(90);

const styles = createStyles({
  card: {overflow: 'hidden'},
  portraits: {flexDirection: 'row', marginTop: scaleSize(16)},
  above: {zIndex: 1, marginRight: -scaleSize(20)},
  portrait: {width: PORTRAIT, height: PORTRAIT, borderRadius: PORTRAIT / 2},
  words: {width: buttonWidth, marginTop: scaleSize(24)},
  title: {
    fontSize: scaleSize(26),
    lineHeight: scaleSize(32),
    fontWeight: 'bold',
    textAlign: 'center',
  },
  subtitle: {marginTop: scaleSize(12), textAlign: 'center'},
  button: {marginTop: scaleSize(24)},
});
