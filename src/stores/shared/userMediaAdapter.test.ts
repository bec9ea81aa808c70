/*
 * Checks how one member's photos are split into a thumbnail, the hidden ones and the rest. Each
 * case gives photos with tags and the basenames expected in the three places, in the order
 * thumbnail, hidden, rest.
 */
import {prepareContext} from '@/stores/rootContext';
import {context} from '../context';
import {userMediaAdapter} from './userMediaAdapter';

prepareContext();

const photo = (basename: string, ...tags: string[]) => ({basename, mediatype: 'image/jpeg', tags});
/**
 * Basenames are joined with a space, so an empty list reads as '' while a missing thumbnail reads
 * as undefined.
 */
const namesOf = (media: ReturnType<typeof photo>[]) => {
  const {thumbnailMedia, hiddenMedia, restMedia} = userMediaAdapter({userId: '9', media});
  return [
    thumbnailMedia?.basename,
    hiddenMedia.map(({basename}) => basename).join(' '),
    restMedia.map(({basename}) => basename).join(' '),
  ];
};

test.each([
  {when: 'there are none', media: [], sources: [undefined, '', '']},
  {
    when: 'the last chosen thumbnail counts, a spicy one too',
    media: [photo('a', 'thumbnail'), photo('b'), photo('c', 'thumbnail', 'spicy')],
    sources: ['c', '', 'b'],
  },
  {
    when: 'a hidden thumbnail gives way to the first that is not spicy',
    media: [photo('a', 'thumbnail', 'hidden'), photo('b', 'spicy'), photo('c')],
    sources: ['c', 'a', 'b c'],
  },
  {when: 'all are spicy', media: [photo('a', 'spicy')], sources: [undefined, '', 'a']},
])('$when', ({media, sources}) => expect(namesOf(media)).toEqual(sources));

// Photo b is spicy too, but the hidden tag is looked at first, so the switch does not touch it.
test('spicy photos can be switched off; hidden ones stay', () => {
  context.config.store.setState({spicyPhotosEnabledAndroid: false, spicyPhotosEnabledIOS: false});
  expect(namesOf([photo('a', 'spicy'), photo('b', 'spicy', 'hidden')])).toEqual([
    undefined,
    'b',
    '',
  ]);
  // The store is shared by the tests of this process, so the flags are turned on again.
  context.config.store.setState({spicyPhotosEnabledAndroid: true, spicyPhotosEnabledIOS: true});
});
