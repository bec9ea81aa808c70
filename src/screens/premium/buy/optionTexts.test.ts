import {lengthText, renewalLine, renewalTerms, trackedLength} from './optionTexts';

test.each([
  {durationWeeks: 1, duration: 0, length: '1 week', every: 'Week', tracked: '1 week'},
  {durationWeeks: 2, duration: 0, length: '2 weeks', every: '2 Weeks', tracked: '2 week'},
  {durationWeeks: 0, duration: 1, length: '1 month', every: 'Month', tracked: '1 months'},
  {durationWeeks: 0, duration: 12, length: '12 months', every: '12 Months', tracked: '12 months'},
])('an option of $length', ({length, every, tracked, ...period}) => {
  const option = {...period, priceWithSign: '$9.99'};
  expect(lengthText(option)).toBe(length);
  expect(renewalLine(option)).toBe(`Only $9.99 Every ${every}`);
  expect(renewalTerms(option)).toContain(`renew every ${length} for $9.99 unless`);
  expect(trackedLength(option)).toBe(tracked);
});
