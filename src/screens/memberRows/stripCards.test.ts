import {getMediaSource} from '@/core/utilities/getMediaSource';
import {likeCards, type StripCard, visitorCards} from './stripCards';

const photo = (basename: string) => getMediaSource({userId: '7', basename});
const media = (main: string, rest: string) => ({
  thumbnailMedia: main ? photo(main) : null,
  restMedia: [...rest].map(photo),
});

/** Photos by their letter, the main one in capitals; then the card's column. */
const read = (cards: StripCard[]) =>
  cards
    .map(card => {
      const name = card.kind === 'photo' ? (card.photo?.basename ?? 'none') : card.kind;
      return `${card.kind === 'photo' && card.isMain ? name.toUpperCase() : name}${card.columnIndex}`;
    })
    .join(' ');

test.each([
  {main: 't', rest: 'abcd', reads: 'T5 a4 details3 d2 c1 b0'},
  {main: 'a', rest: 'abc', reads: 'A3 b2 details1 c0'},
  {main: '', rest: 'ab', reads: 'A2 b1 details0'},
  {main: 'b', rest: 'ab', reads: 'B3 a2 details1 b0'},
  {main: 't', rest: '', reads: 'T2 details1 spacer0'},
  {main: '', rest: '', reads: 'NONE2 details1 spacer0'},
  {main: 't', rest: '', hasMessage: true, reads: 'message2 T1 details0'},
  {main: 't', rest: 'a', isMatch: true, hasMessage: true, reads: 'match4 message3 T2 a1 details0'},
])('a like reads $reads', ({main, rest, isMatch = false, hasMessage = false, reads}) => {
  expect(read(likeCards(media(main, rest), {isMatch, hasMessage}))).toBe(reads);
});

test.each([
  {main: 't', rest: 'ab', reads: 'T0 details1 a2 b3'},
  {main: 'b', rest: 'ab', reads: 'B0 details1 a2'},
  {main: '', rest: '', reads: 'NONE0 details1'},
])('a visit reads $reads', ({main, rest, reads}) => {
  expect(read(visitorCards(media(main, rest)))).toBe(reads);
});
