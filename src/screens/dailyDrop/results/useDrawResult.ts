import {useEffect, useMemo, useState} from 'react';
import {useSelector} from '@/hooks/useSelector';
import {ofLastDraw} from '@/services/dailyDrop/drawResult';
import {context} from '@/stores/context';
import {untilAnswered} from '@/stores/shared/untilAnswered';

/** What lies under the card. It follows the history: the server may draw a moment late. */
export const useDrawResult = () => {
  const told = useSelector(context.benefits.selectors, 'dailyDropHistory');
  const history = useMemo(() => ofLastDraw(told), [told]);

  // Also after an answer that was asked for before the draw had ended.
  useEffect(() => {
    let isNeeded = history.isWinner === undefined;
    if (isNeeded) {
      untilAnswered(context.benefits.actions.fetchDailyDropHistory, {isNeeded: () => isNeeded});
    }
    return () => {
      isNeeded = false;
    };
  }, [history, told]);

  // The history is the member's last result: a prize that they had before this card is no new win.
  const [hasOfferedPrize, setOfferedPrize] = useState(false);
  if (history.isWinner && !history.received && !hasOfferedPrize) {
    setOfferedPrize(true);
  }
  const isWinner = Boolean(history.isWinner) && hasOfferedPrize;

  return {
    /** Until then nobody can say whether there is a prize. */
    isKnown: history.isWinner !== undefined,
    isWinner,
    benefit: isWinner ? history.benefit : undefined,
    isClaimed: isWinner && Boolean(history.received),
  };
};
