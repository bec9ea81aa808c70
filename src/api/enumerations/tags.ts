/** General member tags. The odd spellings are the server's own. */
export const UserTagType = {
  Unapproved: 'unapproved',
  AIAvailable: 'ai.available',
  AIDisabled: 'ai.disabled',
  Blocked: 'blocked',
  Subscription: 'subscription',
  Membership: 'membership',
  Hidden: 'hidden',
  Boost: 'users.boosted',
  IsPromoter: 'dialogs.streams.promoter',
  IsStreamer: 'dialogs.messages.promoter',
  Customer: 'customer',
  IsOnboardingGranted: 'credits.accounts.onboarding.granted',
  EmailConfirmed: 'email.confirmed',
  NoSubscriptionDiscount: 'no.sub.discount',
  SwipeCoinsGranted: 'credits.accounts.onboading.swipecoins.granted',
  Scam: 'scam',
  Like: 'like',
  Dislike: 'dislike',
  OnboardingComplete: 'onboarding.complete',
  OnboardingFirstPartComplete: 'onboarding.first.part.complete',
  VIP: 'credits.accounts.vip',
  Promoter: 'dialogs.messages.promoter',
  InviteApplied: 'invite.applied',
  WLFemShown: 'wl.fem.shown',
  WLMalShown: 'wl.mal.shown',
  OnboardingSearchAvailable: 'onboarding.search.available',
  VerifiedByModerator: 'verified.by.moderator',
  NotificationsDisabled: 'notifications.disabled',
} as const;
export type UserTagType = (typeof UserTagType)[keyof typeof UserTagType];

/** State of the photo verification. */
export const VerificationTag = {
  Verified: 'verified',
  InProgress: 'in-progress',
  Required: 'required',
  Resend: 'resend',
} as const;
export type VerificationTag = (typeof VerificationTag)[keyof typeof VerificationTag];

/** The member's place on the waiting list. */
export const WaitListTag = {
  Approved: 'approved',
  InProgress: 'in-progress',
  Declined: 'declined',
} as const;
export type WaitListTag = (typeof WaitListTag)[keyof typeof WaitListTag];

/** The offer that a waiting member took to be let in. */
export const WaitListAutoApproveType = {
  AlmostThere: 'almostThere',
  SkipLine: 'skipLine',
} as const;
export type WaitListAutoApproveType =
  (typeof WaitListAutoApproveType)[keyof typeof WaitListAutoApproveType];

/** State of the welcome bonus. */
export const WelcomeBonusTag = {
  Issued: 'issued',
  Received: 'received',
  Declined: 'declined',
} as const;
export type WelcomeBonusTag = (typeof WelcomeBonusTag)[keyof typeof WelcomeBonusTag];

/** The campaign that brought the member. */
export const AdvertisingTag = {
  AiBotFlow: 'ai.bot.flow',
  WhiteListingEnabled: 'white.listing.enabled',
  WhiteListingDisabled: 'white.listing.disabled',
} as const;
export type AdvertisingTag = (typeof AdvertisingTag)[keyof typeof AdvertisingTag];

/** Experiment groups. */
export const ExperimentTag = {
  E7ASubWithoutVoziz: 'e7.a.sub.without.voziz',
  E7BSubWithoutVoziz: 'e7.b.sub.without.voziz',
  E27APostVerification: 'e27.a.postverification',
  E27BPostVerification: 'e27.b.postverification',
} as const;
export type ExperimentTag = (typeof ExperimentTag)[keyof typeof ExperimentTag];

/** Tags that one member holds for another. */
export const UserPersonalTagType = {
  SuperLike: 'superlike',
  Match: 'match',
} as const;
export type UserPersonalTagType = (typeof UserPersonalTagType)[keyof typeof UserPersonalTagType];

/** Tags of a photo or video. `Blurhash` travels with its value: "blurhash:<hash>". */
export const MediaTag = {
  Blurhash: 'blurhash',
  Thumbnail: 'thumbnail',
  Hidden: 'hidden',
  Verification: 'verification',
  Vr: 'vr',
  Spicy: 'spicy',
} as const;
export type MediaTag = (typeof MediaTag)[keyof typeof MediaTag];
