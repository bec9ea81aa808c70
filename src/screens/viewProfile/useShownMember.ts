import type {User} from '@/api/adapters';
import {useCurrentUser, useCurrentUserId} from '@/hooks/member';
import {useUser} from '@/hooks/useUser';

/** The record that the popup shows: what is known so far, or the own profile as others see it. */
export const useShownMember = (userId: string) => {
  const isSelf = useCurrentUserId() === userId;
  const {user: other} = useUser(userId, isSelf);
  const {profile, preferences, interests, media, isSubscriber} = useCurrentUser();

  const user: Partial<User> & Pick<User, 'id'> = isSelf
    ? {
        ...profile,
        ...preferences,
        id: userId,
        thumbnail: profile.thumbnail ?? undefined,
        interests: interests ?? [],
        media: media ?? [],
        hasPartner: preferences.partner ?? false,
        isPopular: false,
        isSubscriber,
      }
    : // With the id, so that photos from a list open and a match leads to its chat without the record.
      {...other, id: userId};
  return {user, isSelf};
};
