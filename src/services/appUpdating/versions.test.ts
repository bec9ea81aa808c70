import {isLater, isVersion} from './versions';

/** In the order in which they came out. */
const HISTORY = [
  '0.9.12',
  '1.0.0-alpha',
  '1.0.0-alpha.1',
  '1.0.0-alpha.beta',
  '1.0.0-beta.2',
  '1.0.0-beta.11',
  '1.0.0-rc.1',
  '1.0.0',
  '1.9.0',
  '1.10.0',
];

test('versions follow one another as numbers, pre-releases before their release', () => {
  for (const [place, version] of HISTORY.entries()) {
    expect(HISTORY.filter(other => isLater(other, version))).toEqual(HISTORY.slice(place + 1));
  }
  expect(isLater('1.0.0+build.7', '1.0.0+build.3')).toBe(false);
});

test.each(['', 'actual-version', '1.2', 'v1.2.3', '1.2.3.4', '01.2.3', undefined])(
  '%p is no version',
  text => expect(isVersion(text)).toBe(false),
);
