import {finished} from '@/core/flux';
import {unlessDone} from '@/core/unlessDone';
import {context} from '@/stores/context';
import {saveCardScratchedTime} from './cardScratchedTime';

const claim = async () => {
  const {actions, selectors} = context.benefits;
  await unlessDone(
    finished(actions.receiveDailyDropBenefit).then(() => actions.fetchDailyDropHistory()),
    async () => {
      await finished(actions.fetchDailyDropHistory);
      return Boolean(selectors.dailyDropHistory.received);
    },
  );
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
