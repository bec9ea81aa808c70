import type {Partner} from '@/api/adapters';
import {
  GenderIdentityPreferences,
  UserGender,
  UserTagType,
  VerificationTag,
} from '@/api/enumerations';
import {context} from '@/stores/context';
import {useAdvertisingTag, useUserTags} from './tags';
import {useSelector} from './useSelector';
import {useStore} from './useStore';
import {isWhiteListing} from './whiteListing';

/** Empty while nobody is signed in. */
export const useCurrentUserId = () => useSelector(context.identity.selectors, 'userId') ?? '';

export const useCurrentUser = () => {
  const {user} = context;
  const media = useSelector(user.media.selectors, 'media');
  const profile = useStore(user.profile.store);
  const preferences = useStore(user.preferences.store);
  const {interests} = useStore(user.interests.store);
  const verification = useSelector(user.tags.selectors, 'verification');
  const tags = useUserTags();
  return {
    media,
    profile,
    preferences,
    interests,
    tags,
    isSubscriber: tags.includes(UserTagType.Subscription),
    isCustomer: tags.includes(UserTagType.Customer),
    isVerified: verification === VerificationTag.Verified,
  };
};

/** Women write flash messages free of charge. */
export const useIsFreeFlashExperiment = () =>
  useSelector(context.user.profile.selectors, 'gender') === UserGender.Female;

/** Pictures go by how the member identifies, not by the gender of the profile. */
export const useIdentifiesAsWoman = () =>
  useSelector(context.user.preferences.selectors, 'preferences')['gender-identity'] ===
  GenderIdentityPreferences.Woman;

const NO_PARTNER: Partial<Partner> = {};

export const useMyPartner = (userId: string) =>
  useSelector(context.user.profile.selectors, 'partners')?.find(
    partner => partner.userId === userId,
  ) ?? NO_PARTNER;

export const useIsMyPartner = (userId: string) => useMyPartner(userId) !== NO_PARTNER;

/** The configuration as it was loaded; conditional values stand in it unresolved. */
export const useConfig = () => useStore(context.config.store);

export const useIsAiUserHidden = () => {
  const {features} = useConfig();
  const email = useSelector(context.identity.selectors, 'email');
  return Boolean(email && features?.aiUserHiddenEmails?.includes(email));
};

/** The application is shown in its tamer form. */
export const useIsWhiteListing = () => {
  const tag = useAdvertisingTag();
  return isWhiteListing(useConfig(), tag);
};
