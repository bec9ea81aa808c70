import {useRef, useState} from 'react';
import {UserTagType} from '@/api/enumerations';
import {premiumPackagesCache} from '@/core/state';
import {usePremiumPackages} from '@/hooks/usePremiumPackages';
import {useProductChoice} from '@/hooks/useProductChoice';
import {context} from '@/stores/context';

const LONGEST = 2;

/** The options as they stand in the row, and the chosen one as the newest list has it. */
export const usePremiumChoice = () => {
  const [isFullPrice] = useState(() =>
    context.user.tags.selectors.tags.includes(UserTagType.NoSubscriptionDiscount),
  );
  const {packages} = usePremiumPackages(premiumPackagesCache.canUse);
  const hasWeekly = Boolean(packages?.some(option => option.durationWeeks));

  // Of a week and two longer ones, the longest stands in the middle and is the usual choice.
  const isReordered = !isFullPrice && hasWeekly && packages?.length === 3;
  const {selected, preselect, select} = useProductChoice(
    packages,
    isReordered ? LONGEST : undefined,
  );
  const [wasReordered, setReordered] = useState(false);
  if (isReordered && !wasReordered) {
    setReordered(true);
    preselect(packages[LONGEST]);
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
    selected,
    select,
    isTrialLayout: !isFullPrice,
    hasWeekly,
    noteFullPriceSeen,
  };
};
