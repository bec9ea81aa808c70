import {snapIntervalOf} from './snapIntervalOf';

jest.mock('@/platform/device', () => ({isAndroid: true}));

const {fround} = Math;

test('Android finds the pixels of a length again, whatever the screen', () => {
  const drifting: string[] = [];
  for (let dpi = 200; dpi <= 640; dpi += 1) {
    const density = fround(dpi / 160);
    for (let pixels = 50; pixels <= 3300; pixels += 1) {
      // The length as the phone reports it, and what it makes of the interval.
      const interval = snapIntervalOf(fround(pixels / density));
      if (Math.trunc(fround(fround(interval) * density)) !== pixels) {
        drifting.push(`${pixels} pixels at ${dpi} dpi`);
      }
    }
  }
  expect(drifting).toEqual([]);
});
