import {Flux} from '@/core/flux';
import {startPhotoTiming} from './photoTiming';

jest.mock('@/platform/device', () => ({isIOS: false, isAndroid: true}));

beforeEach(() => {
  jest.useFakeTimers({now: 0});
  Flux.shared().setMember('9');
});
afterEach(() => jest.useRealTimers());

/** When the photo is reported and when its viewer closes, in milliseconds after it has loaded. */
const timesOf = (deleteAfter: number, isIncoming: boolean, meanwhile = () => {}) => {
  const times: {reported?: number; closed?: number} = {};
  startPhotoTiming({
    deleteAfter,
    isIncoming,
    reportSeen: () => Object.assign(times, {reported: Date.now()}),
    close: () => Object.assign(times, {closed: Date.now()}),
  });
  meanwhile();
  jest.runAllTimers();
  return times;
};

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

test('nothing is reported in the name of the next member', () => {
  expect(timesOf(500, true, () => Flux.shared().setMember('12'))).not.toHaveProperty('reported');
});
