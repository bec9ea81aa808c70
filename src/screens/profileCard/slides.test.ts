import {getMediaSource} from '@/core/utilities/getMediaSource';
import {slidesOf} from './slides';

const photo = (basename: string) =>
  getMediaSource({userId: '5', basename, tags: basename === 'hot' ? ['spicy'] : []});

test.each([
  {thumbnail: 'a', rest: ['b', 'c'], isMatch: false, slides: 'cover:a details photo:b photo:c'},
  {thumbnail: 'b', rest: ['hot', 'b'], isMatch: false, slides: 'cover:b details photo:hot'},
  {rest: ['hot', 'b'], isMatch: false, slides: 'cover:b details photo:hot'},
  {rest: ['hot'], isMatch: false, slides: 'cover details photo:hot'},
  {thumbnail: 'a', rest: ['b'], isMatch: true, slides: 'match cover:a details photo:b'},
])('$thumbnail and $rest give $slides', ({thumbnail, rest, isMatch, slides}) => {
  const sources = {
    thumbnailMedia: thumbnail ? photo(thumbnail) : null,
    restMedia: rest.map(photo),
    hiddenMedia: [photo('hidden')],
  };
  const named = slidesOf(sources, isMatch).map(({kind, photo}) =>
    photo ? `${kind}:${photo.basename}` : kind,
  );
  expect(named.join(' ')).toBe(slides);
});
