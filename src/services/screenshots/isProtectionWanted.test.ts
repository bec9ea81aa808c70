/*
 * Checks the order in which the sources decide: a boolean stored on the device comes first, then
 * the configured switch together with the exempt addresses, and without configuration protection
 * is on.
 */
import {isProtectionWanted} from './isProtectionWanted';

const on = {preventScreenShotEnabled: true, preventScreenShotDisabledEmails: ['press@orvel.test']};
const off = {...on, preventScreenShotEnabled: false};

test.each([
  {when: 'nothing is configured', features: undefined, email: 'a@orvel.test', isWanted: true},
  {when: 'it is on', features: on, email: 'a@orvel.test', isWanted: true},
  {when: 'the account has no address', features: on, email: null, isWanted: true},
  {when: 'it is off', features: off, email: 'a@orvel.test', isWanted: false},
  {when: 'the address is exempt', features: on, email: 'Press@orvel.test', isWanted: false},
  {when: 'the device says so', features: off, email: '', override: true, isWanted: true},
  {when: 'the device says no', features: on, email: '', override: false, isWanted: false},
])('$when: $isWanted', ({features, email, override, isWanted}) => {
  expect(isProtectionWanted({features: features as never}, email, override)).toBe(isWanted);
});
