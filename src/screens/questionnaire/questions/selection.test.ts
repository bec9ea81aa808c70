import {answerOf, initialSelection, optionsOf, toggled, withOwnInterests} from './selection';

const options = (...ids: string[]) => ids.map(id => ({id, text: id}));
const lookingFor = {
  questionId: 'looking-for',
  isMultipleAnswers: true,
  answers: options('woman', 'man', 'non-binary', 'woman-man'),
};
const shown = optionsOf(lookingFor, false);
const all = ['everyone', 'woman', 'man', 'non-binary', 'woman-man'];

test.each([
  {when: 'anyone selects everybody', selected: ['man'], tapped: 'everyone', result: all},
  {when: 'and a second tap nobody', selected: all, tapped: 'everyone', result: []},
  {
    when: 'without one it is not anyone any more',
    selected: all,
    tapped: 'man',
    result: ['woman', 'non-binary', 'woman-man'],
  },
  {
    when: 'the last missing one makes it anyone',
    selected: ['woman-man', 'man', 'woman'],
    tapped: 'non-binary',
    result: all,
  },
  {when: 'others are added', selected: ['woman'], tapped: 'man', result: ['woman', 'man']},
])('looking for: $when', ({selected, tapped, result}) => {
  expect(toggled(lookingFor, shown, selected, tapped)).toEqual(result);
});

test('"anyone" is known to the screen alone', () => {
  const everybody = ['woman', 'man', 'non-binary', 'woman-man'];
  expect(answerOf(lookingFor, all)).toEqual(everybody);
  expect(initialSelection(lookingFor, shown, {'looking-for': everybody})).toEqual([
    ...everybody,
    'everyone',
  ]);
  expect(optionsOf(lookingFor, true).map(({id}) => id)).toEqual(all.slice(0, 4));
});

test('a question with one answer always keeps one, and interests have a limit', () => {
  const partner = {questionId: 'partner', answers: options('single', 'have-partner')};
  expect(toggled(partner, partner.answers, ['single'], 'single')).toEqual(['single']);
  expect(answerOf(partner, ['single'])).toBe('single');

  const answers = options(...Array.from({length: 100}, (_, place) => `interest-${place}`));
  const interests = {questionId: 'interests', isMultipleAnswers: true, answers};
  const most = answers.slice(1).map(({id}) => id);
  expect(toggled(interests, answers, most, 'interest-0')).toEqual(most);
  expect(toggled(interests, answers, most, 'interest-1')).toHaveLength(98);
});

test("a member's own interests are offered too, and stay out of the shared question", () => {
  const shared = {answers: options('yoga')};
  const {answers} = withOwnInterests(shared, ['chess', 'yoga', 'odd'], {chess: 'Chess'});
  expect(answers.map(({text}) => text)).toEqual(['yoga', 'Chess', 'odd']);
  expect(shared.answers).toHaveLength(1);
});
