/*
 * Checks when a shown photo is reported and when its viewer closes, on a fake clock that starts at
 * 0. timesOf starts the timing, lets a test interfere, runs the timers out and returns the moments
 * of both callbacks.
 */
import {Flux} from '@/core/flux';
import {startPhotoTiming} from './photoTiming';

let mockIsIOS = false;
// A getter, so that a test can change the platform after the modules have loaded.
jest.mock('@/platform/device', () => ({
  get isIOS() {
    return mockIsIOS;
  },
}));

beforeEach(() => {
  mockIsIOS = false;
  jest.useFakeTimers({now: 0});
  Flux.shared().setMember('9');
});
afterEach(() => jest.useRealTimers());

/** When the photo is reported and when its viewer closes, in milliseconds after it opened. */
const timesOf = (deleteAfter: number, isIncoming: boolean, meanwhile = () => {}) => {
  const times: {reported?: number; closed?: number} = {};
  startPhotoTiming({
    deleteAfter,
    isIncoming,
    openedAt: 0,
    reportSeen: () => Object.assign(times, {reported: Date.now()}),
    close: () => Object.assign(times, {closed: Date.now()}),
  });
  // Runs once the timing has noted its member but before a timer has fired.
  meanwhile();
  jest.runAllTimers();
  return times;
};

// Android waits 400 first, so a photo of 500 ends at 400 + 500 = 900. A time missing from `times`
// means that its callback must not run.
test.each([
  {
    when: 'the server counts a second and more',
    time: 1000,
    isIncoming: true,
    times: {reported: 400},
  },
  {when: 'the phone counts less', time: 500, isIncoming: true, times: {reported: 900, closed: 900}},
  {
    when: 'shown once, it stays open',
    time: 0,
    isIncoming: true,
    times: {reported: expect.any(Number)},
  },
  {when: 'its sender does not use it up', time: 3000, isIncoming: false, times: {closed: 3400}},
  {when: 'nor a photo that shows once', time: 0, isIncoming: false, times: {}},
])('$when', ({time, isIncoming, times}) => {
  expect(timesOf(time, isIncoming)).toEqual(times);
});

test.each([
  {loadedAt: 50, closed: 600},
  {loadedAt: 2000, closed: 2100},
])(
  'on iOS a photo that loads at $loadedAt is timed once the viewer stands',
  ({loadedAt, closed}) => {
    // The slide takes 500 from the opening: loaded at 50, the photo waits 450 and then lasts 100,
    // which gives 600. Loaded at 2000 it waits no more and ends at 2100.
    mockIsIOS = true;
    jest.advanceTimersByTime(loadedAt);
    expect(timesOf(100, true)).toEqual({reported: closed, closed});
  },
);

test('nothing is reported in the name of the next member', () => {
  expect(timesOf(500, true, () => Flux.shared().setMember('12'))).not.toHaveProperty('reported');
});
