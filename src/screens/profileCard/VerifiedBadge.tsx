import type {StyleProp, ViewStyle} from 'react-native';
import type {User} from '@/api/adapters';
import {VerifiedIcon} from '@/components/VerifiedIcon';
import type {DisplayPlace} from '@/core/theme';
import {useCurrentUserId} from '@/hooks/member';

type VerifiedBadgeProps = {
  user?: Partial<User>;
  place?: DisplayPlace;
  style?: StyleProp<ViewStyle>;
};

/** The badge of a member who has earned it; an AI companion has none. */
export const VerifiedBadge = ({user, place, style}: VerifiedBadgeProps) => {
  const myId = useCurrentUserId();
  if (!user?.hasApprovedPhoto || user.isAi) {
    return null;
  }
  return <VerifiedIcon isMyProfile={user.id === myId} place={place} style={style} />;
};
