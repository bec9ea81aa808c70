import {logFailure} from '@/core/guard';
import {StudentInviteLinkChecker} from './StudentInviteLinkChecker';

export const handleInviteStudentDeepLink = (code?: string, userId?: string) => {
  const checker = StudentInviteLinkChecker.shared();
  checker
    .write({code, userId})
    .then(() => checker.triggerCheck(), logFailure('Storing an invitation'));
};
