import {useEffect, useState} from 'react';
import {useStore} from '@/hooks/useStore';
import {drawResultOf} from '@/services/dailyDrop/drawResult';
import {context} from '@/stores/context';
import {untilAnswered} from '@/stores/shared/untilAnswered';

/** What lies under the card. It follows the history: the server may draw a moment late. */
export const useDrawResult = () => {
  const history = useStore(context.benefits.store, state => drawResultOf(state));
  const isKnown = history.isWinner !== undefined;

  // An answer that was asked for before the draw has ended tells nothing, and the next one is due.
  const askedAt = useStore(context.benefits.store, state => state.dailyDropHistoryTime);
  useEffect(() => {
    let isNeeded = !isKnown;
    if (isNeeded) {
      untilAnswered(context.benefits.actions.fetchDailyDropHistory, {isNeeded: () => isNeeded});
    }
    return () => {
      isNeeded = false;
    };
  }, [isKnown, askedAt]);

  // The history is the member's last result: a prize that they had before this card is no new win.
  const [hasOfferedPrize, setOfferedPrize] = useState(false);
  if (history.isWinner && !history.received && !hasOfferedPrize) {
    setOfferedPrize(true);
  }
  const isWinner = Boolean(history.isWinner) && hasOfferedPrize;

  return {
    /** Until then nobody can say whether there is a prize. */
    isKnown,
    isWinner,
    benefit: isWinner ? history.benefit : undefined,
    isClaimed: isWinner && Boolean(history.received),
  };
};
