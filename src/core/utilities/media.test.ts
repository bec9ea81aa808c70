/*
 * Checks how addresses of photos, videos and stickers are put together. The pure parts come first:
 * the numbered host, the paths and the tags. One test then fills the context and the API's
 * credentials and reads whole sources from getMediaSource. The last cases feed base names of
 * another member to the chat paths and expect an escaped segment, an unchanged path or none.
 */
import {api} from '@/api';
import {context} from '@/stores/context';
import {prepareContext} from '@/stores/rootContext';
import {applyHostShard} from './applyHostShard';
import {getMediaSource} from './getMediaSource';
import {
  dialogPhotoPath,
  dialogVideoFrame,
  dialogVideoPath,
  profileMediaResource,
  stickerPath,
  userPhotoPath,
} from './mediaPaths';
import {getMediaAspectRatio} from './mediaTags';
import {PhotoTransformation} from './photoTransformations';

const PREFIXES = ['api', 'apu'];

// Shard 0 is a number like any other and gives "api0", while undefined leaves the address as it
// is. A host whose first label is not among the prefixes stays too.
test.each([
  {url: 'https://api.orvel.test/x?y=1#z', shard: 0, result: 'https://api0.orvel.test/x?y=1#z'},
  {url: 'https://apu.orvel.test:81/x', shard: 3, result: 'https://apu3.orvel.test:81/x'},
  {url: 'https://www.orvel.test/api', shard: 0, result: 'https://www.orvel.test/api'},
  {url: 'https://api.orvel.test/x', shard: undefined, result: 'https://api.orvel.test/x'},
  {url: 'file:///api/x', shard: 0, result: 'file:///api/x'},
  {url: '/api/x', shard: 0, result: '/api/x'},
])('$url on shard $shard', ({url, shard, result}) =>
  expect(applyHostShard(url, shard, PREFIXES)).toBe(result),
);

test('paths of media', () => {
  expect(userPhotoPath('7', 'a.jpg', true, true)).toBe('/users/7/photos/private/preview/a.jpg');
  // The sender is 7 and the recipient 9; the recipient's folder comes first in the path.
  expect(dialogVideoPath('7', '9', 'c.mp4', true)).toBe('/dialogs/usermedia/9/7/frame/c.mp4');
  expect(dialogPhotoPath('7', '9', 'a.jpg')).toBe('/dialogs/usermedia/9/7/a.jpg');
  // Only the first "/file/" is replaced, so the second one stays in the preview's path.
  expect(dialogPhotoPath('7', '9', '/ai/file/file/b', true)).toBe('/ai/preview/file/b');
  expect(dialogVideoFrame('7', '9', 'c.mp4')).toBe('/dialogs/usermedia/9/7/c.mp4.frame1');
  const hidden = {basename: 'a', tags: ['hidden']};
  // The same hidden tag moves the image to the private folder and leaves the video where it was.
  expect(
    ['image/jpeg', 'video/mp4'].map(mediatype => profileMediaResource({...hidden, mediatype}, '7')),
  ).toEqual(['/users/7/photos/private/a', '/users/7/videos/a']);
});

test('without one of its parts there is no path, and a warning says so', () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
  expect([userPhotoPath('7', ''), dialogPhotoPath('7', undefined, 'a'), stickerPath(null)]).toEqual(
    [undefined, undefined, undefined],
  );
  // The parts arrive as one array, empty ones included, so the warning shows which is absent.
  expect(warn.mock.calls).toEqual([
    ['userPhotoPath got only', ['7', '']],
    ['dialogPhotoPath got only', ['7', undefined, 'a']],
    ['stickerPath got only', [null]],
  ]);
  warn.mockRestore();
});

// An empty value becomes 0 and an absent one NaN; both fail the range from 0.1 to 10 and give the
// default. Of two such tags the first one counts.
test.each([
  [undefined, 0.75],
  [['aspectRatio:'], 0.75],
  [['spicy', 'aspectRatio:0.8', 'aspectRatio:2'], 0.8],
  [['aspectRatio:-1'], 0.75],
  [['aspectRatio:1e9'], 0.75],
])('the aspect ratio in %j is %d', (tags, ratio) => expect(getMediaAspectRatio(tags)).toBe(ratio));

test('the sources of a photo', () => {
  prepareContext();
  // Makes member 7 the reader, so photos of 7 are looked up in the private folder and those of 8
  // are not.
  context.identity.store.setState({id: '7'});
  context.config.store.setState({sharding: {prefixes: PREFIXES, shard: 0}});
  api.server = 'https://api.orvel.test';
  // Headers are built when a source is read, so the token has to be set before that.
  api.setCredentials('7', 'secret');
  const photo = {
    basename: 'a',
    size: '.144x144',
    transformation: PhotoTransformation.DetectFace,
    tags: ['aspectRatio:0.8', 'blurhash:LEHV6n', 'spicy'],
  };
  const own = getMediaSource({...photo, userId: '7'});
  const other = getMediaSource({...photo, userId: '8'});
  expect(own.source.uri).toBe('https://api0.orvel.test/users/7/photos/private/a.144x144.thumb-fd');
  expect(other.source.uri).toBe('https://api0.orvel.test/users/8/photos/a.144x144.thumb-fd');
  expect(other.source.headers.Authorization).toBe('Token token="secret"');
  expect(other.previewSourceBlurred.uri).toMatch(/a\.33x42\.blur$/);
  // The width follows from the tag: 1280 * 0.8 = 1024.
  expect(other.fullScreenSourceBlurred.uri).toMatch(/a\.1024x1280\.blur$/);
  expect(other).toMatchObject({isSpicy: true, blurhash: 'LEHV6n', aspectRatio: 0.8});
});

// Without a leading slash the name becomes one escaped segment; with one it is taken as a whole
// path and must pass stricter checks. Two dots count only as a full segment, so "a..b.jpg" passes.
// They are looked for after "%2e" is read as a dot and control characters are dropped, which is
// why ".\t." is refused.
test.each([
  {content: '../../tags?x=', path: undefined},
  {content: '..', path: undefined},
  {content: '.', path: undefined},
  {content: 'a\\..\\b', path: undefined},
  {content: '\ud800', path: undefined},
  {content: 'a/b?c#d', path: '/dialogs/usermedia/9/7/a%2Fb%3Fc%23d'},
  {content: 'a..b.jpg', path: '/dialogs/usermedia/9/7/a..b.jpg'},
  {content: '//evil.example/x', path: undefined},
  {content: '/\\evil.example/x', path: undefined},
  {content: '/file/%2E%2e/tags', path: undefined},
  {content: '/file/.\t./tags', path: undefined},
  {content: '/file/..\u0001', path: undefined},
  {content: '/tags?x=', path: undefined},
])('the photo $content of another member lies at $path', ({content, path}) =>
  expect(dialogPhotoPath('7', '9', content)).toBe(path),
);

// Only dialogPhotoPath takes a leading slash as the sign of a whole path; here it is escaped like
// any other character.
test("a video's base name is never a path of its own", () =>
  expect(dialogVideoPath('7', '9', '/tags')).toBe('/dialogs/usermedia/9/7/%2Ftags'));
