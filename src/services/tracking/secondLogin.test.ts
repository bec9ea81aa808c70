/*
 * Checks onReturn at the edges of its two limits, the half hour and the day, against a fixed now.
 */
import {onReturn} from './secondLogin';

const MINUTE = 60_000;
/**
 * Far enough from zero that ago() gives no 0 here, which onReturn would take for an absent time.
 */
const NOW = 100 * 24 * 60 * MINUTE;
const ago = (minutes: number) => NOW - minutes * MINUTE;

// 1439 minutes still fall within the day.
test.each([
  {when: 'the first start', logins: {}, meaning: 'first-login'},
  {when: 'after 29 minutes', logins: {backgroundTime: ago(29)}, meaning: 'same-session'},
  {when: 'after 30 minutes', logins: {backgroundTime: ago(30)}, meaning: 'first-login'},
  {
    when: 'again within the day',
    logins: {backgroundTime: ago(40), windowStart: ago(1439)},
    meaning: 'second-login',
  },
  {
    when: 'a third time',
    logins: {backgroundTime: ago(40), windowStart: ago(90), isTracked: true},
    meaning: 'later-login',
  },
  {
    when: 'a day later',
    logins: {backgroundTime: ago(40), windowStart: ago(1440), isTracked: true},
    meaning: 'first-login',
  },
])('$when', ({logins, meaning}) =>
  expect(onReturn({isTracked: false, ...logins}, NOW)).toBe(meaning),
);
