import {useEffect, useState} from 'react';
import {useSelector} from '@/hooks/useSelector';
import {context} from '@/stores/context';
import {untilAnswered} from '@/stores/shared/untilAnswered';

/** What lies under the card. It follows the history: the server may draw a moment late. */
export const useDrawResult = () => {
  const history = useSelector(context.benefits.selectors, 'dailyDropHistory');

  // A failed read leaves an empty history, which would pass a prize off as a losing card.
  const isUnknown = Object.keys(history).length === 0;
  useEffect(() => {
    let isNeeded = isUnknown;
    if (isNeeded) {
      untilAnswered(context.benefits.actions.refreshDailyDropHistory, {isNeeded: () => isNeeded});
    }
    return () => {
      isNeeded = false;
    };
  }, [isUnknown]);

  // The history is the member's last result: a prize that they had before this card is no new win.
  const [hasOfferedPrize, setOfferedPrize] = useState(false);
  if (history.isWinner && !history.received && !hasOfferedPrize) {
    setOfferedPrize(true);
  }
  const isWinner = Boolean(history.isWinner) && hasOfferedPrize;

  return {
    isWinner,
    benefit: isWinner ? history.benefit : undefined,
    isClaimed: isWinner && Boolean(history.received),
  };
};
