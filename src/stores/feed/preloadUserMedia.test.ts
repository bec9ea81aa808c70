import {imageCache} from '@/platform/imageCache';
import {prepareContext} from '@/stores/rootContext';
import {userMediaAdapter} from '../shared/userMediaAdapter';
import type {FeedUser} from './feedState';
import {preloadUserMedia} from './preloadUserMedia';

jest.mock('@/platform/imageCache', () => ({imageCache: {preload: jest.fn()}}));
prepareContext();

const user = (userId: string, ...media: [name: string, type: string, ...tags: string[]][]) =>
  ({
    userId,
    media: media.map(([basename, mediatype, ...tags]) => ({basename, mediatype, tags})),
  }) as FeedUser;

test("each member's first picture is loaded under the address that the card asks for", () => {
  const anna = user('1', ['a', 'image/jpeg', 'spicy'], ['b', 'image/jpeg']);
  const users = [
    anna,
    user('2', ['c', 'image/jpeg'], ['d', 'video/mp4', 'thumbnail']),
    user('3', ['e', 'image/jpeg', 'hidden', 'thumbnail']),
    user('4'),
  ];
  preloadUserMedia(users);
  const address = userMediaAdapter(anna).thumbnailMedia?.feedScreenSource;
  expect(address?.uri).toContain('/users/1/photos/b.');
  expect(imageCache.preload).toHaveBeenCalledWith([address]);
  preloadUserMedia(users.slice(1));
  expect(imageCache.preload).toHaveBeenCalledTimes(1);
});

test('a spicy main photo is loaded blurred, as the card shows it', () => {
  const bea = user('1', ['a', 'image/jpeg', 'spicy', 'thumbnail']);
  preloadUserMedia([bea]);
  const address = userMediaAdapter(bea).thumbnailMedia?.feedScreenSourceBlurred;
  expect(imageCache.preload).toHaveBeenLastCalledWith([address]);
});
