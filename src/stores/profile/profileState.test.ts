import type {ServerMember} from '@/api/records';
import {context} from '../context';
import {prepareContext} from '../rootContext';
import {apiUserProfileAdapter, userProfileAdapter} from './profileState';

beforeAll(() => {
  prepareContext();
  context.constants.store.setState({countriesDict: {us: 'United States'}});
});

const photo = (baseName: string, ...tags: string[]) => ({baseName, mediaType: 'image/jpeg', tags});
const adapt = (member: Partial<ServerMember>, previous = {}) =>
  apiUserProfileAdapter(member as ServerMember, previous);

test('the own picture shows also while it is hidden', () => {
  const media = [photo('a'), photo('b', 'thumbnail', 'hidden', 'blurhash:LGF5')];
  expect(adapt({media})).toMatchObject({
    thumbnail: 'b',
    thumbnailType: 'image/*',
    thumbnailBlurHash: 'LGF5',
    hasApprovedPhoto: true,
    media: [
      {basename: 'a', mediatype: 'image/jpeg', tags: []},
      {basename: 'b', mediatype: 'image/jpeg'},
    ],
  });
  expect(adapt({media: [photo('b', 'thumbnail', 'hidden')]}).hasApprovedPhoto).toBe(false);
});

test('a record without media keeps the photos, not the picture chosen among them', () => {
  const previous = {media: [{basename: 'a', mediatype: 'image/*', tags: ['thumbnail']}], age: 30};
  expect(adapt({id: '7', birthday: '', country: 'US', city: 'Reno'}, previous)).toMatchObject({
    userId: '7',
    media: previous.media,
    thumbnail: null,
    thumbnailType: 'video/*',
    hasApprovedPhoto: false,
    age: 30,
    formattedLocation: 'Reno, United States',
  });
});

test('a new birthday brings a new age, other changes keep it', () => {
  const now = new Date();
  const birthday = `${now.getUTCFullYear() - 33}-01-01T00:00:00.000Z`;
  expect(userProfileAdapter({birthday}, {age: 20}).age).toBe(33);
  expect(userProfileAdapter({height: 180}, {age: 20, name: 'Ada'})).toEqual({
    age: 20,
    name: 'Ada',
    height: 180,
  });
});
