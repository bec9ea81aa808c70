import {isDropped} from '@/core/dropped';
import {finished} from '@/core/flux';
import {context} from '@/stores/context';
import {saveCardScratchedTime} from './cardScratchedTime';

const claim = async () => {
  const {actions, selectors} = context.benefits;
  try {
    await finished(actions.receiveDailyDropBenefit);
    actions.fetchDailyDropHistory();
  } catch (error) {
    if (isDropped(error)) {
      throw error;
    }
    // The server may have taken the claim, and only its answer was lost.
    await finished(actions.fetchDailyDropHistory);
    if (!selectors.dailyDropHistory.received) {
      throw error;
    }
  }
  saveCardScratchedTime(null);
};

let running: Promise<void> | undefined;

/**
 * Claims the member's prize and forgets the scratched card. When it rejects, prize and card are as
 * they were and it can be called again. A call during a claim joins it.
 */
export const claimPrize = () => {
  running ??= claim().finally(() => {
    running = undefined;
  });
  return running;
};
