/** Where a part of the partners' screens shows; its events are named after it. */
export type PartnerPlace = 'onboarding' | 'profile' | 'manage';
