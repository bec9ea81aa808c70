/** Benefit codes that a member can apply once. */
export const BenefitCodeType = {
  VozizForReview: 'review2voziz',
  FiveLikesVoziz: '5like50voziz',
  SevenDaysSubscription: '3ornlgxgxfmkgi',
} as const;
export type BenefitCodeType = (typeof BenefitCodeType)[keyof typeof BenefitCodeType];

/** Kinds of invite code. */
export const InviteCodeType = {
  Default: 'default',
  Partner: 'partner',
  Students: 'students',
} as const;
export type InviteCodeType = (typeof InviteCodeType)[keyof typeof InviteCodeType];

/** Promo codes that a campaign link may carry. */
export const PromoCodeType = {
  OneMonthSubscription: 'SUB1MON',
} as const;
export type PromoCodeType = (typeof PromoCodeType)[keyof typeof PromoCodeType];

/** What a benefit consists of. */
export const BenefitType = {
  Subscription: 'subscription',
  Voziz: 'voziz',
} as const;
export type BenefitType = (typeof BenefitType)[keyof typeof BenefitType];

/** Prizes of the daily draw. */
export const DailyDropBenefit = {
  FiveHundredUsd: '500usd',
  OneHundredUsd: '100usd',
  FiftyUsd: '50usd',
  TenUSDOnboard: '10usd.onboard',
  Voziz: '100voziz',
} as const;
export type DailyDropBenefit = (typeof DailyDropBenefit)[keyof typeof DailyDropBenefit];
