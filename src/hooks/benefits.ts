import type {ServerInvite} from '@/api/records';
import type {BenefitPackage} from '@/stores/benefits/benefitsState';
import {context} from '@/stores/context';
import {useSelector} from './useSelector';
import {useStore} from './useStore';

const NO_PACKAGE: Partial<BenefitPackage> = {};

/** Empty until the packages have arrived. */
const usePackage = (id: string): Partial<BenefitPackage> =>
  useSelector(context.benefits.selectors, 'packages')[id] ?? NO_PACKAGE;

export const useBoostBenefitPackage = () =>
  usePackage(context.benefits.selectors.boostProfileBenefitId);
export const useFlashMessageBenefitPackage = () =>
  usePackage(context.benefits.selectors.flashMessageBenefitId);
export const useFollowUpBenefitPackage = () =>
  usePackage(context.benefits.selectors.followUpBenefitId);
export const useLikesBenefitPackage = () => usePackage(context.benefits.selectors.likesBenefitId);

/** Invitations that a student has accepted. */
export const useInvitedStudents = () =>
  useSelector(context.benefits.selectors, 'studentInviteCodes').filter(
    (invite): invite is ServerInvite & {userId: string} => Boolean(invite.userId),
  );

export const useBoostsBalance = () => useSelector(context.boostProfile.selectors, 'balance');

/** The boosts left, the end of the running one in milliseconds, and what went wrong last. */
export const useBoosts = () => {
  const {selectors} = context.boostProfile;
  const balance = useSelector(selectors, 'balance');
  const endTime = useSelector(selectors, 'endTime');
  const error = useSelector(selectors, 'error');
  return {balance, endTime, error};
};

export const useVozizBalance = () => useSelector(context.shop.selectors, 'vozizBalance');

/** Before, nobody can say who has to buy Voziz. The start asks for the balance until it comes. */
export const useIsVozizBalanceKnown = () =>
  useStore(context.shop.store, state => state.isBalanceKnown);
