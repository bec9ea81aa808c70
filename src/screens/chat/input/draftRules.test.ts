/*
 * Checks how returned texts are merged into a draft, and what stays in the field once a send has
 * gone out.
 */
import {withoutSent, withReturned} from './draftRules';

// The answer to the first came late, which has moved it above the second in the chat.
const first = {tag: '9_999', content: 'one', timestamp: 5000};
/**
 * The tags end in 999 and 1000, so `first` is the older one, although its timestamp of 5000 is the
 * larger.
 */
const second = {tag: '9_1000', content: 'two', timestamp: 1000};

// In the case that was written on, "one more" does not begin with the whole line "one", so it
// counts as typed text and only "two" goes before it.
test.each([
  {when: 'an empty field', text: '', returned: [], fresh: [first], shown: 'one'},
  {
    when: 'several at once',
    text: 'next',
    returned: [],
    fresh: [second, first],
    shown: 'one\ntwo\nnext',
  },
  {
    when: 'a newer one follows',
    text: 'one\nnext',
    returned: [first],
    fresh: [second],
    shown: 'one\ntwo\nnext',
  },
  {
    when: 'an older one follows',
    text: 'two',
    returned: [second],
    fresh: [first],
    shown: 'one\ntwo',
  },
  {
    when: 'the former was written on',
    text: 'one more',
    returned: [first],
    fresh: [second],
    shown: 'two\none more',
  },
  {when: 'the former was deleted', text: '', returned: [first], fresh: [second], shown: 'two'},
])('returned texts: $when', ({text, returned, fresh, shown}) => {
  expect(withReturned({text, returned}, fresh).text).toBe(shown);
});

// "sushi" ends in "hi" but without a line break before it, so nothing is cut.
test.each([
  {when: 'nothing happened', text: ' hi ', sent: ' hi ', left: ''},
  {when: 'the member typed on', text: 'hi and you?', sent: 'hi', left: 'and you?'},
  {when: 'a text came back', text: 'one\nhi', sent: 'hi', left: 'one'},
  {when: 'the member began anew', text: 'sushi', sent: 'hi', left: 'sushi'},
])('after a send that waited: $when', ({text, sent, left}) => {
  expect(withoutSent(text, sent)).toBe(left);
});
