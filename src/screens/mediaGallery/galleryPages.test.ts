import type {MediaSource} from '@/core/utilities/getMediaSource';
import {slidesOf} from '../profileCard/slides';
import {openingPageOf, reportedContentOf} from './galleryPages';

const photo = (basename: string, isSpicy = false) => ({basename, isSpicy}) as MediaSource;
const media = {
  thumbnailMedia: photo('a'),
  restMedia: [photo('ab', true), photo('b')],
  hiddenMedia: [],
};

test.each([
  {basename: undefined, isMatch: false, page: 1},
  {basename: '', isMatch: true, page: 2},
  {basename: 'a', isMatch: true, page: 1},
  {basename: 'ab', isMatch: false, page: 2},
  {basename: 'b', isMatch: false, page: 3},
  {basename: 'gone', isMatch: true, page: 0},
])('"$basename" opens page $page (match: $isMatch)', ({basename, isMatch, page}) => {
  expect(openingPageOf(slidesOf(media, isMatch), basename)).toBe(page);
});

test('a page without a photo reports the profile', () => {
  const pages = slidesOf(
    {thumbnailMedia: null, restMedia: [photo('x', true)], hiddenMedia: []},
    true,
  );
  expect(pages.map(page => reportedContentOf('7', page))).toEqual([
    '/users/7',
    '/users/7',
    '/users/7',
    '/users/7/photos/x',
  ]);
});
