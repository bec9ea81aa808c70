import {render, screen} from '@testing-library/react-native';
import {encryptEmail} from './encryptEmail';
import {countDigits} from './numbers';
import {processHTMLString} from './processHTMLString';
import {checkIfTextContainsStopPhrase, checkIfTextContainsStopWords} from './stopWords';
import {removeTextInBrackets, replaceLinkWithValue, replaceNameInText} from './textMarkup';
import {transformId} from './transformId';

test.each([
  {text: 'buy  Spam', list: ['spam'], isStopped: true},
  {text: 'spam, please', list: ['spam'], isStopped: false},
  {text: ' Hot Offer ', list: ['hot offer'], isStopped: true},
  {text: 'a hot offer', list: ['hot offer'], isStopped: false},
  {text: 'spam', list: ['Spam'], isStopped: false},
  {text: '', list: [''], isStopped: false},
])('stop words: "$text" with $list', ({text, list, isStopped}) =>
  expect(checkIfTextContainsStopWords(text, list)).toBe(isStopped),
);

test.each([
  {text: 'Cash! now', list: ['cash'], isStopped: true},
  {text: 'cashier', list: ['cash'], isStopped: false},
  {text: 'no encash but CASH', list: ['cash'], isStopped: true},
  {text: 'écash', list: ['cash'], isStopped: true},
  {text: 'send me money', list: ['nothing', 'me money'], isStopped: true},
  {text: 'anything', list: [''], isStopped: false},
])('stop phrases: "$text" with $list', ({text, list, isStopped}) =>
  expect(checkIfTextContainsStopPhrase(text, list)).toBe(isStopped),
);

test('marks in texts of the server', () => {
  expect(replaceLinkWithValue('Tap [link=app://offer]here[/link] now, [link=a]there[/link]')).toBe(
    'Tap here now, there',
  );
  expect(replaceNameInText('Hi {Name}, {Name}', 'A$&a')).toBe('Hi A$&a, A$&a');
  expect(replaceNameInText('Hi {Name}', '')).toBe('Hi User');
  expect(removeTextInBrackets('Hello [smiles] there ')).toBe('Hello  there');
  expect(encryptEmail('anna@orvel.test')).toBe('a•••••@orvel.test');
});

test('emphasis', () => {
  render(processHTMLString('Get <b>double</b> likes <i>today</i>'));
  expect(screen.getByText('Get double likes today')).toBeOnTheScreen();
  expect(screen.getByText('double')).toHaveStyle({fontWeight: '700'});
  expect(screen.getByText('today')).toHaveStyle({fontStyle: 'italic'});
});

test.each([
  ['12345678901', '234567890101'],
  ['7', '700'],
  [42, '4200'],
  // Longer than a number holds exactly.
  ['90071992547409931', '254750000299'],
  ['', ''],
  [undefined, undefined],
])('the other form of the id %s is %s', (id, other) => expect(transformId(id)).toBe(other));

test('digits', () => expect([0, 7, 42, -305, 1000].map(countDigits)).toEqual([1, 1, 2, 3, 4]));
