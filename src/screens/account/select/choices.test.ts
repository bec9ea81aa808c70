/*
 * Checks the pure functions that turn stored values into a selection, apply a tap and turn the
 * selection back into a change to save. Small questions built here stand for the kinds that behave
 * differently: required, skippable, single choice and whom one looks for.
 */
import {afterToggle, choicesOf, preferenceChange, storedSelection} from './choices';

/**
 * Questions allow several answers unless `flags`, spread last, says otherwise.
 */
const question = (questionId: string, ids: string[], flags = {}) => ({
  questionId,
  answers: ids.map(id => ({id, text: id})),
  isMultipleAnswers: true,
  ...flags,
});
const goals = question('relationship-goals', ['fun', 'love']);
const identity = question('sexual-identity', ['top', 'switch'], {canSkip: true});
const lookingFor = question('looking-for', ['woman', 'man']);
const partner = question('partner', ['single', 'have-partner'], {isMultipleAnswers: false});

// `goals` and `lookingFor` both lack `canSkip`, yet only the latter may be emptied, as it is
// exempted by its id.
test.each([
  {when: 'the last goal stays', of: goals, from: ['fun'], tap: 'fun', to: ['fun']},
  {when: 'one of two goes', of: goals, from: ['fun', 'love'], tap: 'fun', to: ['love']},
  {when: 'what can be skipped may be emptied', of: identity, from: ['top'], tap: 'top', to: []},
  {when: 'one may look for nobody', of: lookingFor, from: ['man'], tap: 'man', to: []},
  {
    when: 'a status is replaced',
    of: partner,
    from: ['have-partner'],
    tap: 'single',
    to: ['single'],
  },
])('$when', ({of, from, tap, to}) => {
  expect(afterToggle(of, from, tap)).toEqual(to);
});

// Runs both directions. `everyone` is added when both "man" and "woman" are stored, and is dropped
// again on the way back.
test.each([
  {of: partner, stored: true, shown: ['have-partner']},
  {of: partner, stored: false, shown: ['single']},
  {of: lookingFor, stored: ['man', 'woman'], shown: ['man', 'woman', 'everyone']},
  {of: identity, stored: ['switch', 'top'], shown: ['switch', 'top']},
  {of: {...goals, isMultipleAnswers: false}, stored: 'love', shown: ['love']},
])('$stored shows as $shown and is stored as it was', ({of, stored, shown}) => {
  expect(storedSelection(of, stored)).toEqual(shown);
  expect(preferenceChange(of, shown)).toEqual({[of.questionId]: stored});
});

test('white-listing offers no couples, and stored ones do not count as "Anyone"', () => {
  const of = question('looking-for', ['woman', 'man', 'woman-man'], {isWhiteListing: true});
  expect(choicesOf(of).map(({id}) => id)).toEqual(['everyone', 'woman', 'man']);
  expect(storedSelection(of, ['man', 'woman-man'])).toEqual(['man']);
  expect(storedSelection(of, ['man', 'woman', 'woman-man'])).toEqual(['man', 'woman', 'everyone']);
});

// Only a stored `false` means single; a missing value selects nothing.
test('a status that was never set is not single', () => {
  expect(storedSelection(partner, undefined)).toEqual([]);
  expect(storedSelection(partner, null)).toEqual([]);
});
