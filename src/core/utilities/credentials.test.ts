/*
 * Checks the three predicates of credentials.ts against tables of accepted and refused texts. The
 * tables differ for general and student addresses, and a timed case guards the address pattern
 * against slow matching.
 */
import {isEmailValid, isPasswordValid, isValidStudentEmail} from './credentials';

test.each([
  ['new@mail.com', true],
  ['first.last+tag@sub.mail.co.uk', true],
  ['josé@exämple.org', true],
  ['new@mail', false],
  ['new@mail..com', false],
  ['new@mail.com.', false],
  ['new mail@mail.com', false],
  ['a@b@mail.com', false],
  ['', false],
])('"%s" may be an address: %s', (text, isValid) => {
  expect(isEmailValid(text)).toBe(isValid);
});

test('a long text is judged at once', () => {
  // Trying every way to split it would take minutes; a busy machine takes half a second.
  const start = Date.now();
  // The pattern's parts between dots cannot hold a dot, so this text splits in just one way, and
  // the blank at its end makes the match fail.
  expect(isEmailValid(`a@${'a.'.repeat(50_000)} `)).toBe(false);
  expect(Date.now() - start).toBeLessThan(3000);
});

test('a password has at least six characters', () => {
  expect(['12345', '123456'].map(isPasswordValid)).toEqual([false, true]);
});

test.each([
  ['dora@vad.edu', true],
  ['Dora@CS.Other.EDU', true],
  ['dora@vad.edu.com', false],
  ['dora.edu@mail.com', false],
  ['dora@vadedu', false],
  ['dora@.edu', false],
  ['vad.edu', false],
])('"%s" is the address of a student: %s', (text, isValid) => {
  expect(isValidStudentEmail(text)).toBe(isValid);
});
