import {finished} from '@/core/flux';
import {ignoreFailure} from '@/core/guard';
import {within} from '@/core/within';
import type {DailyDropConfig, DailyDropHistory} from '@/stores/benefits/dailyDrop';
import {context} from '@/stores/context';
import {drawEndOf, PAST_THE_DRAW} from './schedule';

/** The card can wait for its result, so the way to it does not wait for a silent server. */
const LONGEST_WAIT = 3000;

/** Whoever waits goes on without the result when it cannot be had soon. */
export const readDrawResult = () =>
  within(LONGEST_WAIT, finished(context.benefits.actions.fetchDailyDropHistory)).catch(
    ignoreFailure,
  );

const NOT_KNOWN: DailyDropHistory = {};

/** The result of the last draw. Once another draw has ended, nothing is known of it. */
export const ofLastDraw = (
  result: DailyDropHistory,
  config: DailyDropConfig = context.benefits.selectors.dailyDropConfig,
  now = Date.now(),
) => {
  const {askedAt = 0} = result;
  const nextEnd = drawEndOf(config, new Date(askedAt + PAST_THE_DRAW)).getTime();
  return nextEnd < now + PAST_THE_DRAW ? NOT_KNOWN : result;
};
