import {StudentInviteLinkChecker} from './StudentInviteLinkChecker';

export const handleInviteStudentDeepLink = (code?: string, userId?: string) =>
  StudentInviteLinkChecker.shared().receive({code, userId});
