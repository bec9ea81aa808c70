/*
 * Holds the times on offer and turns a time into the texts shown for it. Times are in
 * milliseconds, with 0 for a single view and null for no limit. Both are falsy, so a plain truth
 * test sets them apart from real durations, and a comparison with null then tells one from the
 * other.
 */
import {strings} from '@/resources/strings';
import type {DisappearTime} from '../cameraSettings';

/**
 * Times listed here keep two decimals in secondsText: 500 reads "0.50", where String would give
 * "0.5".
 */
const FRACTIONS = [100, 250, 500];
const WHOLE_SECONDS = Array.from({length: 10}, (_, index) => (index + 1) * 1000);

export const videoDisappearTimeOptions: DisappearTime[] = [0, null];
export const photoDisappearTimeOptions = [
  ...FRACTIONS,
  ...WHOLE_SECONDS,
  ...videoDisappearTimeOptions,
];

/** "0.25", "5". */
export const secondsText = (time: number) =>
  FRACTIONS.includes(time) ? (time / 1000).toFixed(2) : String(time / 1000);

const untimedText = (time: DisappearTime) => strings[time === null ? 'keep-in-chat' : 'show-once'];

export const getDisappearTimeLabel = (time: DisappearTime) =>
  time ? strings.formatString(strings['show-for-sec'], secondsText(time)) : untimedText(time);

/** What the wheel's chosen row says. */
export const chosenTimeText = (time: DisappearTime) =>
  time ? `${secondsText(time)} ${time === 1000 ? 'second' : 'seconds'}` : untimedText(time);

/** A number of seconds explains itself. */
export const timeDescription = (time: DisappearTime, isForVideo: boolean, name: string) => {
  if (time) {
    return undefined;
  }
  // The key is put together from parts: null for a video gives 'keep-in-chat-video-description'.
  const choice = time === null ? 'keep-in-chat' : 'show-once';
  return strings.formatString(strings[`${choice}${isForVideo ? '-video' : ''}-description`], name);
};
