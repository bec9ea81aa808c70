import {finished} from '@/core/flux';
import type {DailyDropHistory, DailyDropState} from '@/stores/benefits/dailyDrop';
import {context} from '@/stores/context';
import {isAnsweredSoon} from './isAnsweredSoon';
import {drawEndOf, PAST_THE_DRAW} from './schedule';

/** Whoever waits goes on without the result when it cannot be had soon: the card can wait for it. */
export const readDrawResult = () =>
  isAnsweredSoon(finished(context.benefits.actions.fetchDailyDropHistory));

const NOT_KNOWN: DailyDropHistory = {};

/** The member's result of the last draw; without fields until the server was asked after that draw. */
export const drawResultOf = (state: DailyDropState, now = Date.now()) => {
  const askedAt = state.dailyDropHistoryTime;
  const nextEnd = drawEndOf(state.dailyDropConfig, new Date(askedAt + PAST_THE_DRAW)).getTime();
  const hasDrawEndedSince = askedAt < state.dailyDropFinishedTime || nextEnd < now + PAST_THE_DRAW;
  return hasDrawEndedSince ? NOT_KNOWN : state.dailyDropHistory;
};

export const getDrawResult = () => drawResultOf(context.benefits.store.getState());
