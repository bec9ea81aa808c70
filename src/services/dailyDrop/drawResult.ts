import {finished} from '@/core/flux';
import {ignoreFailure} from '@/core/guard';
import {within} from '@/core/within';
import type {DailyDropHistory, DailyDropState} from '@/stores/benefits/dailyDrop';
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

/** The member's result of the last draw; without fields until the server was asked after that draw. */
export const drawResultOf = (state: DailyDropState, now = Date.now()) => {
  const askedAt = state.dailyDropHistoryTime;
  const nextEnd = drawEndOf(state.dailyDropConfig, new Date(askedAt + PAST_THE_DRAW)).getTime();
  const hasDrawEndedSince = askedAt < state.dailyDropFinishedTime || nextEnd < now + PAST_THE_DRAW;
  return hasDrawEndedSince ? NOT_KNOWN : state.dailyDropHistory;
};

export const getDrawResult = () => drawResultOf(context.benefits.store.getState());
