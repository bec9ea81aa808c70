/*
 * Feeds made-up line layouts to the paragraph, since no real text is measured in a test, and
 * checks the text that shows after each.
 */
import {fireEvent, render, screen} from '@testing-library/react-native';
import {ExpandableText} from './ExpandableText';

/**
 * The spaces at the line ends belong to the text: joined, the lines must give it back exactly.
 */
const LINES = ['Somebody kind ', 'who likes long walks ', 'and dogs'];
const TEXT = LINES.join('');

const layOut = (lines: string[]) =>
  fireEvent(screen.getByText(/^Somebody/), 'textLayout', {
    nativeEvent: {lines: lines.map(text => ({text}))},
  });

test('two lines show whole', () => {
  render(<ExpandableText text={TEXT} />);
  layOut(['Somebody kind who likes ', 'long walks and dogs']);
  expect(screen.getByText(TEXT)).toBeTruthy();
});

test('a longer text is cut until the link fits, opens on a tap and closes when told', () => {
  render(<ExpandableText text={TEXT} />);
  layOut(LINES);
  // The cut text with its link still takes three lines here, so it is cut once more.
  layOut(['Somebody kind ', 'who likes long... ', 'more']);
  expect(screen.getByText('Somebody kind who likes lo... more')).toBeTruthy();

  fireEvent.press(screen.getByText('more'));
  layOut(LINES);
  expect(screen.getByText(TEXT)).toBeTruthy();

  // The second render drops the flag, which shows that the paragraph stays closed without it.
  screen.rerender(<ExpandableText text={TEXT} shouldResetExpanded />);
  screen.rerender(<ExpandableText text={TEXT} />);
  expect(screen.getByText('Somebody kind who likes lo... more')).toBeTruthy();
});

test('nothing of a cut text shows under the next one', () => {
  render(<ExpandableText text={TEXT} />);
  layOut(LINES);
  screen.rerender(<ExpandableText text="Friends" />);
  expect(screen.getByText('Friends')).toBeTruthy();
});
