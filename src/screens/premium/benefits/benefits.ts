import {PaymentReason} from '@/services/purchases/paymentReasons';

/** What premium gives, in the order of the carousel's pages. */
export const PremiumBenefit = {
  PopularUsers: 'PopularUsers',
  LastSeen: 'LastSeen',
  ReadStatus: 'ReadStatus',
  Cities: 'Cities',
  ExtraLikes: 'ExtraLikes',
  AIUserChat: 'AIUserChat',
  Voziz: 'Voziz',
} as const;
export type PremiumBenefit = (typeof PremiumBenefit)[keyof typeof PremiumBenefit];

export const benefitsArray = Object.values(PremiumBenefit);
export const benefitsArrayWithoutVoziz = benefitsArray.filter(benefit => benefit !== 'Voziz');

export const benefitToReasonMap: Record<PremiumBenefit, PaymentReason> = {
  PopularUsers: PaymentReason.LikePopular,
  LastSeen: PaymentReason.Online,
  ReadStatus: PaymentReason.DeliveryStatus,
  Cities: PaymentReason.Cities,
  ExtraLikes: PaymentReason.ExtraLikes,
  AIUserChat: PaymentReason.AIMessage,
  Voziz: PaymentReason.FreeVoziz,
};

const benefitOfReason: Partial<Record<PaymentReason, PremiumBenefit>> = {
  ...Object.fromEntries(benefitsArray.map(benefit => [benefitToReasonMap[benefit], benefit])),
  [PaymentReason.AIPhotoMessage]: 'AIUserChat',
  [PaymentReason.Boost]: 'Voziz',
  [PaymentReason.Like]: 'Voziz',
  [PaymentReason.FlashMessage]: 'Voziz',
  [PaymentReason.FollowUp]: 'Voziz',
};

/** The page that answers why the member came, among all seven. */
export const getIndexByReason = (reason: PaymentReason = PaymentReason.Manual) =>
  benefitsArray.indexOf(benefitOfReason[reason] ?? 'PopularUsers');
