import {useRef, useState} from 'react';
import {UserTagType} from '@/api/enumerations';
import {premiumPackagesCache} from '@/core/state';
import {INITIAL_PACKAGE_ID} from '@/hooks/useCurrentPackageId';
import {usePremiumPackages} from '@/hooks/usePremiumPackages';
import {context} from '@/stores/context';

const LONGEST = 2;

/** The options as they stand in the row, and the chosen one as the newest list has it. */
export const usePremiumChoice = () => {
  const [isFullPrice] = useState(() =>
    context.user.tags.selectors.tags.includes(UserTagType.NoSubscriptionDiscount),
  );
  const [initialId, setInitialId] = useState(INITIAL_PACKAGE_ID);
  const {packages, currentPackageId, setCurrentPackageId} = usePremiumPackages(
    premiumPackagesCache.canUse,
    initialId,
  );
  const hasWeekly = Boolean(packages?.some(option => option.durationWeeks));

  // Of a week and two longer ones, the longest stands in the middle and is the usual choice.
  const isReordered = !isFullPrice && hasWeekly && packages?.length === 3;
  if (isReordered && initialId !== LONGEST) {
    setInitialId(LONGEST);
  }

  const wasTagRemoved = useRef(false);
  /** The tag stands until the member has had the full prices before their eyes. */
  const noteFullPriceSeen = () => {
    if (isFullPrice && packages && !wasTagRemoved.current) {
      wasTagRemoved.current = true;
      context.user.tags.actions.deleteUserTag(UserTagType.NoSubscriptionDiscount);
    }
  };

  return {
    options: isReordered ? [0, LONGEST, 1].flatMap(id => packages[id] ?? []) : packages,
    selected: packages?.[currentPackageId],
    select: setCurrentPackageId,
    isTrialLayout: !isFullPrice,
    hasWeekly,
    noteFullPriceSeen,
  };
};
