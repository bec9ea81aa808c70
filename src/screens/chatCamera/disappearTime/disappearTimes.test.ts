/*
 * Checks the camera's label, the wheel's row and the description against literal texts. The cases
 * cover fractions of a second, the singular at 1000 and the values 0 and null, which are both
 * falsy but must read differently.
 */
import {chosenTimeText, getDisappearTimeLabel, timeDescription} from './disappearTimes';

test.each([
  [100, 'Show for 0.10 sec', '0.10 seconds'],
  [250, 'Show for 0.25 sec', '0.25 seconds'],
  [1000, 'Show for 1 sec', '1 second'],
  [10_000, 'Show for 10 sec', '10 seconds'],
  [0, 'Show Once', 'Show Once'],
  [null, 'Keep in Chat', 'Keep in Chat'],
])('%s is "%s" in the camera and "%s" on the wheel', (time, hint, row) => {
  expect([getDisappearTimeLabel(time), chosenTimeText(time)]).toEqual([hint, row]);
});

test.each([
  [5000, false, undefined],
  [0, true, 'Ben will be able to view the video once'],
  [null, false, 'The photo will remain in chat with you and Ben forever'],
])('what %s means (video: %s)', (time, isForVideo, text) => {
  expect(timeDescription(time, isForVideo, 'Ben')).toBe(text);
});
