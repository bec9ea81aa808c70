/*
 * Feeds hand-made server records to the adapters and checks what comes out: thumbnails, cleaned
 * posts, member fields, places and feed entries. The context is prepared once, before the tests
 * run, because formatLocation reads the country names from it and isOwnId the signed-in id. A test
 * that depends on such a value puts it into the shared stores itself before it calls the adapter.
 */
import {context} from '@/stores/context';
import {prepareContext} from '@/stores/rootContext';
import type {ServerEventMember, ServerMember, ServerUserEvent} from '../records';
import {
  formatLocation,
  MessageDeliveryStatus,
  soundPosts,
  userAdapter,
  userEventAdapter,
  wsUserEventAdapter,
} from './index';

prepareContext();

const media = (baseName: string, ...tags: string[]) => ({baseName, mediaType: 'image/jpeg', tags});

/**
 * The cast lets a case pass broken or partial fields; the given fields come last and so replace
 * the defaults.
 */
const member = (fields: Partial<ServerMember> = {}) =>
  ({
    id: '12',
    name: 'Ben',
    birthday: '1990-05-17T00:00:00.000Z',
    city: 'San Francisco',
    country: 'US',
    media: [],
    ...fields,
  }) as ServerMember;

test.each([
  {
    when: 'a hidden thumbnail gives way to a plain photo',
    files: [media('a', 'thumbnail', 'hidden'), media('b', 'spicy'), media('c')],
    thumbnail: 'c',
  },
  {
    when: 'a chosen thumbnail may be spicy',
    files: [media('a'), media('b', 'thumbnail', 'spicy', 'blurhash:L1:x')],
    thumbnail: 'b',
    hash: 'L1:x',
  },
  {when: 'nothing may be shown', files: [media('a', 'hidden'), media('b', 'spicy')]},
])('$when', ({files, thumbnail, hash}) => {
  // In the first case "a" is hidden, so no chosen thumbnail is found, and the second search passes
  // over the spicy "b" and takes "c". With no picture at all the type falls back to video.
  expect(userAdapter(member({media: files}))).toMatchObject({
    thumbnail,
    thumbnailType: thumbnail ? 'image/*' : 'video/*',
    thumbnailBlurHash: hash,
    hasApprovedPhoto: Boolean(thumbnail),
  });
});

test('a photo that is not whole takes no other photo with it', () => {
  // The first three lack a name, a type or both, so only "a" is left to be listed and to serve as
  // thumbnail.
  const files = [
    null,
    {mediaType: 'image/jpeg'},
    {baseName: 'x'},
    media('a'),
  ] as ServerMember['media'];
  expect(userAdapter(member({media: files}))).toMatchObject({
    thumbnail: 'a',
    media: [{basename: 'a', mediatype: 'image/jpeg', tags: []}],
  });
});

test('a post keeps what can be drawn, and nothing else', () => {
  const winner = {userId: '5', name: null, type: '50usd'};
  const posts = [
    null,
    {text: 'No id'},
    {
      id: 7,
      text: {en: 'Hi'},
      reference: null,
      likes: 3,
      meta: {
        componentsOrder: 'Text',
        buttonTitle: ['Go'],
        buttonUrl: 5,
        aspectRatio: 'wide',
        winners: [null, {...winner, prizes: []}],
        winnersListHeader: 'Won',
      },
    },
    {id: 8, text: 'Hi'},
  ];
  // In post 7 the order is dropped because it is no array, and the winner loses `prizes` because
  // an array is not plain, while its null name stays. Post 8 has no meta and still gets an empty
  // one.
  expect(soundPosts(posts)).toEqual([
    {id: 7, text: '', reference: '', likes: 3, meta: {winners: [winner], winnersListHeader: 'Won'}},
    {id: 8, text: 'Hi', reference: '', meta: {}},
  ]);
  expect(soundPosts(undefined)).toBeUndefined();
});

test('preferences stand beside the other fields; a distance is there when it was given', () => {
  const preferences = {partner: true, 'looking-for': ['man' as const]};
  // Zero is a real distance: a check for truth instead of for a number would lose it.
  const user = userAdapter(member({preferences}), 0);
  expect(user).toMatchObject({userId: '12', hasPartner: true, 'looking-for': ['man'], distance: 0});
  expect(userAdapter(member())).not.toHaveProperty('distance');
  expect(userAdapter(member({birthday: ''})).age).toBeUndefined();
});

test('a place is written as far as it is known', () => {
  context.constants.store.setState({countriesDict: {fr: 'France'}});
  // Without a country there is no flag, even when one is asked for, and the empty state leaves no
  // stray comma.
  expect(formatLocation({city: 'Paris', state: '', country: undefined}, true)).toBe('Paris');
  expect(formatLocation({city: 'Paris', country: 'fr'}, true)).toBe('🇫🇷 Paris, France');
  expect(formatLocation({})).toBe('');
});

test.each([
  {
    when: 'own, seen',
    payload: {'sender-id': '12345678901', seen: true, received: true},
    outgoing: true,
  },
  {
    when: 'own in the other form',
    payload: {'sender-id': '234567890101', received: true},
    outgoing: true,
  },
  {when: "another's", payload: {'sender-id': '9'}, outgoing: false},
  {when: 'without data', payload: undefined, outgoing: false},
])('a feed entry, $when', ({payload, outgoing}) => {
  // Sets whose feed this is. The second case passes only if transformId turns this id into
  // 234567890101.
  context.identity.actions.actualize({id: '12345678901'});
  // "never" parses to NaN, which the adapter replaces with 0.
  const entry = {timestamp: 'never', 'user-details': member(), payload} as unknown;
  const {Seen, Delivered, Sent} = MessageDeliveryStatus;
  // Seen outranks received: the first case has both and counts as seen.
  const deliveryStatus = payload?.seen ? Seen : payload?.received ? Delivered : Sent;
  const expected = {timestamp: 0, deliveryStatus, outgoing};
  expect(wsUserEventAdapter(entry as ServerUserEvent)).toMatchObject(expected);
  expect(
    userEventAdapter(entry as ServerUserEvent & {'user-details': ServerEventMember}),
  ).toMatchObject({...expected, 'user-details': {userId: '12'}, payload: {meta: {}}});
});
