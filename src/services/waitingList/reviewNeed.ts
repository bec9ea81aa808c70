import {UserGender, UserTagType, VerificationTag, WaitListTag} from '@/api/enumerations';
import {AppRoutes} from '@/navigation/routes';

export type Applicant = {
  gender?: string | null;
  isLetIn: boolean;
  tags: readonly string[];
  verification?: string | null;
  /** Absent until it has been loaded, null for none. */
  waitList?: string | null;
  step: string | null;
  newInfoUploaded: boolean;
};

/** What is missing before moderators look at a man: his selfie, or the tag that calls them. */
export const reviewNeed = (applicant: Applicant): 'selfie' | 'tag' | undefined => {
  const {gender, isLetIn, tags, verification, waitList, step, newInfoUploaded} = applicant;
  const hasToWait =
    gender === UserGender.Male &&
    !isLetIn &&
    tags.includes(UserTagType.OnboardingComplete) &&
    // The waiting list may hear of a subscription a moment later.
    !tags.includes(UserTagType.Subscription);
  const isFirstReview = waitList === null && !tags.includes(UserTagType.InviteApplied);
  const isSecondReview =
    waitList === WaitListTag.Declined && step === AppRoutes.WaitingListRepeatStatus;
  if (!hasToWait || !(isFirstReview || isSecondReview)) {
    return undefined;
  }
  if (verification === VerificationTag.Required) {
    return 'selfie';
  }
  const hasSelfie =
    verification === VerificationTag.Verified || verification === VerificationTag.InProgress;
  return hasSelfie && (isFirstReview || newInfoUploaded) ? 'tag' : undefined;
};
