import {PartnerInviteLinkChecker} from './PartnerInviteLinkChecker';

/** Keeps an invitation to be somebody's partner, for the questionnaire or `offerPartnerInvitation`. */
export const handleInvitePartnerDeepLink = (code?: string, userId?: string) =>
  PartnerInviteLinkChecker.shared().receive({code, userId, declined: false});
