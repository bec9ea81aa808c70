import {signIn} from '../../../test/member';
import {startStandIn} from '../../../test/standIn';
import {context} from '../context';
import type {FileToUpload} from './getFormData';

const PICTURE = 'server/media/clips/evening.jpg';

const standIn = startStandIn();

const enter = () => {
  const me = standIn.server.control.member({photos: 0});
  signIn(standIn.server, me);
  context.objectStorage.actions.reset();
  return {...me, path: `/users/${me.id}/photos`};
};

/** Waits for the end of an upload and gives its error and the progress on the way. */
const upload = (path: string, file: FileToUpload, tags?: string[], kind: 'post' | 'put' = 'post') =>
  new Promise<{error?: unknown; steps: number[]}>(resolve => {
    const steps: number[] = [];
    context.objectStorage.actions[kind](path, file, tags, error => {
      const {progress} = context.objectStorage.selectors;
      if (progress === null) {
        resolve({error, steps});
      } else {
        steps.push(progress);
      }
    });
  });

const photo = {name: 'photo.JPG', uri: PICTURE, mediatype: 'image/*'};

test('a photo is stored with its tags, and the progress counts up to it', async () => {
  const {id, path} = enter();
  const {error, steps} = await upload(path, photo, ['aspectRatio:0.75', 'thumbnail']);
  expect(error).toBeUndefined();
  expect(steps.at(-1)).toBe(100);
  const [stored] = standIn.server.world.member(id).files;
  expect(stored?.tags).toEqual(expect.arrayContaining(['aspectRatio:0.75', 'thumbnail']));
  expect(context.objectStorage.selectors.files).toEqual([stored?.basename]);
});

test('a verification photo goes to the moderators', async () => {
  const {path} = enter();
  const file = {name: 'me.jpeg', uri: PICTURE, type: 'image/jpeg'};
  expect((await upload(path, file, undefined, 'put')).error).toBeUndefined();
  expect(context.objectStorage.selectors.files).toHaveLength(1);
});

test.each([
  {answer: {status: 500}, error: {status: 500}},
  {answer: {status: 200, body: {}}, error: {message: 'The server named no stored file'}},
])('an upload that ends with $answer has failed', async ({answer, error}) => {
  const {path} = enter();
  standIn.server.rule({method: 'POST', path, ...answer, times: 1});
  expect((await upload(path, photo)).error).toMatchObject(error);
  expect(context.objectStorage.store.getState()).toMatchObject({files: [], progress: null, error});
});
