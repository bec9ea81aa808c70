import {timeInterval} from '@/core/timeInterval';
import type {DailyDropConfig} from '@/stores/benefits/dailyDrop';
import {instantOf, readingAt} from './losAngelesClock';

const {day, hour, minute, second} = timeInterval;

export const DEFAULT_DAILY_DRAW_END_TIME = '17:00:00';
export const DEFAULT_DAILY_DRAW_CLAIM_TIME = '24:00:00';

/** A countdown ends up to a second early, and the draw's last second still belongs to it. */
export const PAST_THE_DRAW = 2 * second;

/** Milliseconds since midnight; "24:00:00" is the midnight that ends the day. */
const sinceMidnight = (time = '') => {
  const [hours = 0, minutes = 0, seconds = 0] = time.split(':').map(Number);
  return hours * hour + minutes * minute + seconds * second;
};

/** When the clocks of Los Angeles next show this time of day. */
export const getTimerEndTimeByTimeOnly = (time?: string, now = new Date()) => {
  const reading = readingAt(now.getTime());
  const today = reading - (reading % day) + sinceMidnight(time) + now.getMilliseconds();
  return instantOf(reading > today ? today + day : today);
};

/** The end of a phase: on the start date while that lies ahead, else at the next such time of day. */
export const getTimerEndTime = (startDate: string | undefined, time: string, now = new Date()) => {
  const start = new Date(startDate ?? '');
  const isAhead = start >= now && start.toDateString() !== now.toDateString();
  if (!startDate || !isAhead) {
    return getTimerEndTimeByTimeOnly(time, now);
  }
  // The first day is read off the device's calendar, so it comes a day later far enough east.
  const first = new Date(Date.parse(startDate.replace(/T.*/, '')) + sinceMidnight(time));
  const midnight = Date.UTC(first.getFullYear(), first.getMonth(), first.getDate());
  return instantOf(midnight + sinceMidnight(time));
};

export const drawEndOf = ({startDate, dailyDrawEndTime}: DailyDropConfig, now?: Date) =>
  getTimerEndTime(startDate, dailyDrawEndTime ?? DEFAULT_DAILY_DRAW_END_TIME, now);

export const claimEndOf = ({startDate, dailyDrawClaimTime}: DailyDropConfig, now?: Date) =>
  getTimerEndTime(startDate, dailyDrawClaimTime ?? DEFAULT_DAILY_DRAW_CLAIM_TIME, now);

/** Whether a draw has ended whose prizes have not expired yet. */
export const isClaimOpen = (config: DailyDropConfig, now: Date) =>
  drawEndOf(config, now) >= claimEndOf(config, now);
