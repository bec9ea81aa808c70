/*
 * Checks filling placeholders with plain values and with components, and naming a gender, partly
 * on the real English texts, so rewording one of those can fail a case here.
 */
import {render} from '@testing-library/react-native';
import {Text} from '@/components/texts';
import {strings} from '.';

const {formatString} = strings;

// Values go by index, not by order of appearance. The last case holds because the text is split
// before filling: a "{1}" inside a value stays as it is.
test.each([
  {text: strings['buy-voziz-screen-voziz'], values: [5], filled: '5 Voziz'},
  {
    text: strings['safe-mode-modal-subtitle-for-video-try'],
    values: ['Ann'],
    filled: 'To receive videos from Ann disable Safe Mode in this chat for both you and Ann.',
  },
  {
    text: 'You sent a {2}. {0} has {1} s.',
    values: ['Ann', '0.25', 'photo'],
    filled: 'You sent a photo. Ann has 0.25 s.',
  },
  {text: strings['buy-premium-screen-price'], values: ['$9'], filled: '<b>$9</b>'},
  {text: 'No place', values: ['Ann'], filled: 'No place'},
  {text: 'With {0}', values: [undefined], filled: 'With '},
  {text: 'A price of {0}', values: ['$1 {1}'], filled: 'A price of $1 {1}'},
])('"$text" filled', ({text, values, filled}) => {
  expect(formatString(text, ...values)).toBe(filled);
});

test('a sentence with links comes in pieces that make one text', () => {
  const pieces = formatString(
    strings['policy-prefix-format'],
    'Join',
    <Text>Terms</Text>,
    <Text>Privacy</Text>,
  );
  // Three placeholders split a text into seven pieces; dropping an empty one leaves six.
  expect(pieces).toHaveLength(6);
  const {getByText} = render(<Text>{pieces}</Text>);
  getByText(/^By clicking Join you agree to our/);
  getByText('Privacy');
});

test('a gender has a name, another value none', () => {
  // map also passes an index, which genderName ignores.
  expect(['mal', 'fem', 'other', undefined].map(strings.genderName)).toEqual([
    'Man',
    'Woman',
    '',
    '',
  ]);
});
