/*
 * Draws one row for an invited student, whose data is loaded by id. The row has three forms: a
 * spinner while loading, a row that can be pressed as a whole once the student is verified, and
 * otherwise a dimmed row with a label that explains the review. Avatar and name are built once and
 * shared by the last two.
 */
import {memo} from 'react';
import {Image, type StyleProp, View, type ViewStyle} from 'react-native';
import {showProfileDeletedAlert} from '@/components/alerts';
import {TouchableOpacity} from '@/components/buttons';
import {ActivityIndicator} from '@/components/indicators';
import {LabelText} from '@/components/texts';
import {VerifiedIcon} from '@/components/VerifiedIcon';
import {chatAvatarSize, createStyles, hitSlop, scaleSize} from '@/core/theme';
import {useNavigation} from '@/hooks/navigation';
import {useUser} from '@/hooks/useUser';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {Avatar} from '@/screens/profileCard/Avatar';

type InvitedFriendCardProps = {
  userId: string;
  isVerifiedByModerator: boolean;
  showVerifiedIcon?: boolean;
  labelStyle?: StyleProp<ViewStyle>;
  /** The label of a friend under review has opened its explanation. */
  onVerifiedPress?: () => void;
};

/** A student who came by the member's invitation; the profile opens once it has passed review. */
export const InvitedFriendCard = memo((props: InvitedFriendCardProps) => {
  const {userId, isVerifiedByModerator, showVerifiedIcon, labelStyle, onVerifiedPress} = props;
  const navigation = useNavigation();
  const {user, isLoading} = useUser(userId);

  // Uses the same row style as the loaded card, so the height stays the same when the data
  // arrives. The hooks have to stay above this return.
  if (isLoading) {
    return (
      <View style={[styles.row, styles.loading]}>
        <ActivityIndicator />
      </View>
    );
  }

  // An empty name also falls back to "User", which is then the accessibility label too.
  const name = user.name || 'User';
  // The verified icon needs three things at once: the moderator's approval, the caller's wish and
  // an approved photo.
  const friend = (
    <View style={[styles.friend, !isVerifiedByModerator && styles.dimmed]}>
      <Avatar
        userId={userId}
        basename={user.thumbnail}
        gender={user.gender}
        size={chatAvatarSize}
        style={styles.avatar}
      />
      <LabelText text={name} numberOfLines={1} style={styles.name} />
      {isVerifiedByModerator && showVerifiedIcon && user.hasApprovedPhoto && (
        <VerifiedIcon disabled />
      )}
    </View>
  );

  if (isVerifiedByModerator) {
    // A loaded user without an id is treated as deleted, and the alert takes the place of the
    // profile.
    const openProfile = () =>
      user.id ? navigation.navigate('ViewProfileModal', {userId}) : showProfileDeletedAlert();
    return (
      <TouchableOpacity accessibilityLabel={name} style={styles.row} onPress={openProfile}>
        {friend}
      </TouchableOpacity>
    );
  }

  // Only the label reacts to a press here, not the row. The caller is told after the navigation
  // has been requested.
  const explainReview = () => {
    navigation.navigate('ProfileCheckInProgressModal', {isNotMyProfile: true});
    onVerifiedPress?.();
  };
  return (
    <View style={styles.row}>
      {friend}
      <TouchableOpacity
        hitSlop={hitSlop}
        style={[styles.label, labelStyle]}
        onPress={explainReview}
      >
        <Image source={images.clock()} style={styles.clock} />
        <LabelText size="small" text={strings['daily-drop-user-moderation']} />
      </TouchableOpacity>
    </View>
  );
});

/**
 * Half of this size is the corner radius, which makes the avatar round.
 */
const AVATAR = scaleSize(50);

const styles = createStyles({
  row: {height: scaleSize(66), flexDirection: 'row', alignItems: 'center', gap: scaleSize(8)},
  loading: {justifyContent: 'center'},
  friend: {flex: 1, flexDirection: 'row', alignItems: 'center', gap: scaleSize(6)},
  dimmed: {opacity: 0.5},
  avatar: {width: AVATAR, height: AVATAR, marginRight: scaleSize(6), borderRadius: AVATAR / 2},
  name: {flexShrink: 1, fontWeight: '600'},
  label: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(6),
    paddingVertical: scaleSize(6),
    paddingHorizontal: scaleSize(12),
    borderRadius: scaleSize(100),
    backgroundColor: '$white',
  },
  clock: {width: scaleSize(16), height: scaleSize(16)},
});
