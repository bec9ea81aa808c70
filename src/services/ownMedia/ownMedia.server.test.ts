import {showSomethingWentWrongAlert} from '@/components/alerts';
import {DROPPED} from '@/core/dropped';
import {encodeImageBlurHash} from '@/core/utilities/blurHash';
import type {UploadFile} from '@/services/mediaPicker/fileAdapters';
import {UserModerationCheckerService} from '@/services/moderation/UserModerationCheckerService';
import {context} from '@/stores/context';
import {completed, signIn, signOut} from '../../../test/member';
import {startStandIn, until} from '../../../test/standIn';
import {ownMedia} from './ownMedia';

jest.mock('@/components/alerts', () => ({showSomethingWentWrongAlert: jest.fn()}));
jest.mock('@/core/utilities/blurHash', () => ({encodeImageBlurHash: jest.fn()}));

const standIn = startStandIn();

type Account = Parameters<typeof standIn.server.control.member>[0];

const enter = async (fields: Account) => {
  const me = standIn.server.control.member(fields);
  signIn(standIn.server, me);
  const {profile, media} = context.user;
  media.actions.reset();
  await completed(done => profile.actions.get(done));
  await completed(done => media.actions.get(done));
  standIn.server.log.clear();
  return standIn.server.world.member(me.id);
};

const file: UploadFile = {
  uri: 'server/media/clips/evening.jpg',
  name: 'photo.jpg',
  mediatype: 'image/*',
  width: 1080,
  height: 1920,
};

const namesOf = (media: {basename: string}[] | undefined) => media?.map(({basename}) => basename);
const changes = () =>
  standIn.server.log
    .after()
    .filter(({method}) => method !== 'GET')
    .map(({method, path}) => `${method} ${path}`);

test('the first photo becomes the profile photo; the next ones do not', async () => {
  const me = await enter({photos: 0});
  jest.mocked(encodeImageBlurHash).mockResolvedValueOnce('LEHV6n');
  const first = await ownMedia.uploadMedia({file});
  await until(() => me.files[0]?.tags.includes('blurhash:LEHV6n'));
  expect(me.files[0]?.tags).toEqual(['aspectRatio:0.563', 'thumbnail', 'blurhash:LEHV6n']);
  expect(context.user.profile.selectors.thumbnail).toBe(first);

  const second = await ownMedia.uploadMedia({file: {...file, width: 0}});
  expect(me.files[0]?.tags).toEqual(['aspectRatio:0.75']);
  expect(namesOf(context.user.media.selectors.media)).toEqual([second, first]);
  expect(context.user.profile.selectors.thumbnail).toBe(first);

  // Nor while the profile is on its way.
  context.user.profile.actions.reset();
  await ownMedia.uploadMedia({file});
  expect(me.files[0]?.tags).toEqual(['aspectRatio:0.563']);
});

test('a selfie for the moderators changes nothing else', async () => {
  const me = await enter({photos: 0});
  await ownMedia.uploadMedia({file, isVerification: true});
  expect(changes()).toEqual([`PUT /users/${me.id}/verification/photo`]);
  expect(context.user.media.selectors.media).toEqual([]);
  expect(context.user.profile.selectors.thumbnail).toBeNull();
});

test.each([{status: 500}, {status: 200, body: {}}])(
  'an upload answered with %j fails',
  async rule => {
    const me = await enter({photos: 1});
    const path = `/users/${me.id}/photos`;
    standIn.server.rule({method: 'POST', path, ...rule, times: 1});
    await expect(ownMedia.uploadMedia({file})).rejects.toBeDefined();
    expect(context.user.media.selectors.media).toHaveLength(1);
  },
);

test('a removal keeps every photo that the server has, known here or not', async () => {
  const me = await enter({photos: 3});
  const [first, second, third] = namesOf(me.files) as [string, string, string];
  // As after a failed load, and with another upload still under way.
  context.user.media.actions.reset();
  const [added] = await Promise.all([ownMedia.uploadMedia({file}), ownMedia.deletePhoto(second)]);
  expect(namesOf(me.files)).toEqual([added, first, third]);
  expect(namesOf(context.user.profile.store.getState().media)).toEqual([added, first, third]);
});

test('a removal that fails says so and removes nothing', async () => {
  const me = await enter({photos: 3});
  standIn.server.rule({path: `/users/${me.id}/photos/origin`, status: 500, times: 1});
  await expect(ownMedia.deletePhoto(me.files[0]?.basename ?? '')).rejects.toMatchObject({
    status: 500,
  });
  // Without the list nothing is sent.
  expect(changes()).toEqual([]);
  standIn.server.rule({method: 'PUT', path: `/users/${me.id}/photos`, status: 500, times: 1});
  await expect(ownMedia.deletePhoto(me.files[1]?.basename ?? '')).rejects.toMatchObject({
    status: 500,
  });
  expect(showSomethingWentWrongAlert).toHaveBeenCalledTimes(2);
  expect(me.files).toHaveLength(3);
});

test('the profile photo goes with the last visible photo, and only that is marked as our own doing', async () => {
  const me = await enter({photos: 2});
  const [thumbnail, other] = namesOf(me.files) as [string, string];
  const {isManualDeleteSubject} = UserModerationCheckerService.shared();
  await ownMedia.deletePhoto(other);
  expect(context.user.profile.selectors.thumbnail).toBe(thumbnail);
  expect(isManualDeleteSubject.value).toBe(false);

  standIn.server.rule({method: 'PUT', path: `/users/${me.id}/photos`, status: 500, times: 1});
  await expect(ownMedia.deletePhoto(thumbnail)).rejects.toMatchObject({status: 500});
  expect(isManualDeleteSubject.value).toBe(false);
  expect(context.user.profile.selectors.thumbnail).toBe(thumbnail);

  await ownMedia.deletePhoto(thumbnail);
  expect(context.user.profile.selectors.thumbnail).toBeNull();
  expect(isManualDeleteSubject.value).toBe(true);
});

test('the next visible photo takes the place of a removed profile photo', async () => {
  const me = await enter({photos: 3});
  const [first, spicy, third] = namesOf(me.files) as [string, string, string];
  me.files[1]?.tags.push('spicy');
  const chosen = () => [
    context.user.profile.selectors.thumbnail,
    namesOf(me.files.filter(({tags}) => tags.includes('thumbnail'))),
  ];
  for (const path of [`/users/${me.id}/photos/*/tags/*`, `/users/${me.id}/photos`]) {
    standIn.server.rule({method: 'PUT', path, status: 500, times: 1});
    await expect(ownMedia.deletePhoto(first)).rejects.toMatchObject({status: 500});
    expect(chosen()).toEqual([first, [first]]);
  }
  await ownMedia.deletePhoto(first);
  expect(namesOf(me.files)).toEqual([spicy, third]);
  expect(chosen()).toEqual([third, [third]]);
});

test('a photo is the profile photo only once the server took it as that', async () => {
  const me = await enter({photos: 2});
  const [thumbnail, other] = namesOf(me.files) as [string, string];
  const {profile} = context.user;
  standIn.server.rule({path: `/users/${me.id}/photos/*/tags/*`, status: 500, times: 1});
  ownMedia.setAsThumbnail(other);
  await until(() => changes().length === 1);
  await new Promise(resolve => setTimeout(resolve, 50));
  expect(profile.selectors.thumbnail).toBe(thumbnail);
  ownMedia.setAsThumbnail(other);
  await until(() => profile.selectors.thumbnail === other);
});

test('an upload of which only the answer is lost has succeeded', async () => {
  const me = await enter({photos: 1, verification: 'required'});
  const lost = {breakAfter: 0, times: 1};
  standIn.server.rule({method: 'POST', path: `/users/${me.id}/photos`, ...lost});
  // The network stays away for a moment.
  standIn.server.rule({path: `/users/${me.id}/photos/origin`, drop: true, times: 1});
  const basename = await ownMedia.uploadMedia({file});
  expect(namesOf(me.files)).toContain(basename);
  expect(namesOf(context.user.media.selectors.media)).toEqual(namesOf(me.files));

  // A gateway may lose patience with a server that stores the photo after all.
  const tags = ['aspectRatio:0.563'];
  const late = {basename: 'late.jpg', mediatype: 'image/*', tags, created: '2026-01-01T00:00:00'};
  standIn.server.rule({method: 'POST', path: `/users/${me.id}/photos`, status: 504, times: 1});
  const upload = ownMedia.uploadMedia({file});
  me.files.unshift(late as (typeof me.files)[0]);
  expect(await upload).toBe('late.jpg');

  standIn.server.rule({method: 'PUT', path: `/users/${me.id}/verification/photo`, ...lost});
  await expect(ownMedia.uploadMedia({file, isVerification: true})).resolves.toBeDefined();
  // One that has not reached the server has not.
  for (const [method, path] of [
    ['POST', 'photos'],
    ['PUT', 'verification/photo'],
  ]) {
    standIn.server.control.change(me.id, {verification: 'required'});
    standIn.server.rule({method, path: `/users/${me.id}/${path}`, drop: true, times: 1});
    const isVerification = method === 'PUT';
    await expect(ownMedia.uploadMedia({file, isVerification})).rejects.toBeDefined();
  }
});

test('a selfie that has not arrived is a failure for a member who was verified before, too', async () => {
  const me = await enter({photos: 1, verification: 'verified'});
  await completed(done => context.user.tags.actions.fetchUserVerificationTag(done));
  const path = `/users/${me.id}/verification/photo`;
  standIn.server.rule({method: 'PUT', path, drop: true, times: 1});
  await expect(ownMedia.uploadMedia({file, isVerification: true})).rejects.toBeDefined();
  standIn.server.rule({method: 'PUT', path, breakAfter: 0, times: 1});
  await expect(ownMedia.uploadMedia({file, isVerification: true})).resolves.toBeDefined();
});

test('a removal of which only the answer is lost has succeeded, and the next profile photo stays', async () => {
  const me = await enter({photos: 3});
  const [, second, third] = namesOf(me.files) as string[];
  const {profile, media} = context.user;
  const removeWith = (look: {holdMs: number} | {status: number}) => {
    const {rule} = standIn.server;
    rule({path: `/users/${me.id}/photos/origin`, ...look, times: 1});
    // The list that the removal begins with.
    rule({path: `/users/${me.id}/photos/origin`, delayMs: 0, times: 1});
    rule({method: 'PUT', path: `/users/${me.id}/photos`, breakAfter: 0, times: 1});
    return ownMedia.deletePhoto(me.files[0]?.basename ?? '');
  };
  const isChosen = {tags: expect.arrayContaining(['thumbnail'])};

  await removeWith({holdMs: 3500});
  expect(me.files).toMatchObject([{basename: second, ...isChosen}, {basename: third}]);
  expect(namesOf(media.selectors.media)).toEqual([second, third]);
  expect(profile.selectors.thumbnail).toBe(second);

  // Nobody can tell, which is not "no".
  await expect(removeWith({status: 500})).rejects.toMatchObject({status: 500});
  expect(me.files).toMatchObject([{basename: third, ...isChosen}]);
});

test('an upload of a member who has left holds up nobody', async () => {
  const me = await enter({photos: 0});
  standIn.server.rule({method: 'POST', path: `/users/${me.id}/photos`, silent: true, times: 1});
  const failure = ownMedia.uploadMedia({file}).catch(error => error);
  await until(() => changes().length === 1);
  signOut();
  expect(await failure).toBe(DROPPED);
  await enter({photos: 0});
  await expect(ownMedia.uploadMedia({file})).resolves.toEqual(expect.any(String));
});
