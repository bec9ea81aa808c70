import type {UploadFile} from '@/services/mediaPicker/fileAdapters';
import {context} from '@/stores/context';
import {completed, signIn} from '../../../test/member';
import {startStandIn, until} from '../../../test/standIn';
import {ownMedia} from './ownMedia';

// An upload that does not move ends with the first tick of its clock.
jest.mock('@/api/requestTimes', () => ({REQUEST_TIME: 900, QUICK_REQUEST_TIME: 900}));
jest.mock('@/core/utilities/blurHash', () => ({encodeImageBlurHash: jest.fn()}));

const standIn = startStandIn();

const file: UploadFile = {
  uri: 'server/media/clips/evening.jpg',
  name: 'photo.jpg',
  mediatype: 'image/*',
  width: 3,
  height: 4,
};

const enter = async (answer: {silent: true} | {delayMs: number}) => {
  const me = standIn.server.control.member({photos: 2});
  signIn(standIn.server, me);
  context.user.media.actions.reset();
  await completed(done => context.user.media.actions.get(done));
  standIn.server.rule({method: 'POST', path: `/users/${me.id}/photos`, ...answer, times: 1});
  const {files} = standIn.server.world.member(me.id);
  return {
    member: standIn.server.world.member(me.id),
    names: files.map(({basename}) => basename) as [string, string],
  };
};

test('an upload without an answer ends; the next one and a removal go out', async () => {
  const {member} = await enter({silent: true});
  const [first, second] = await Promise.allSettled([
    ownMedia.uploadMedia({file}),
    ownMedia.uploadMedia({file}),
  ]);
  expect(first.status).toBe('rejected');
  expect(second).toEqual({status: 'fulfilled', value: member.files[0]?.basename});

  // Whether the first arrives after all may stay open for two minutes.
  await ownMedia.deletePhoto(member.files[0]?.basename ?? '');
  expect(member.files).toHaveLength(2);
});

test('a removal does not miss an upload that succeeds late, and the member sees it', async () => {
  const {member, names} = await enter({delayMs: 3500});
  await expect(ownMedia.uploadMedia({file})).rejects.toBeDefined();
  expect(member.files).toHaveLength(2);
  await ownMedia.deletePhoto(names[0]);
  expect(member.files.map(({basename}) => basename)).toEqual([expect.any(String), names[1]]);
  await until(() => context.user.media.selectors.media?.length === 2);
});
