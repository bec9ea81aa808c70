import {allow, makePhoto, pickFromLibrary, refuse, slowUploads} from './device';
import {expect, test} from './harness';
import {newcomer, press} from './questionnaire';

/** Somebody whom the questionnaire asks for photos. */
const asked = (step: string, photos = 0) =>
  [
    {...newcomer, name: 'Robin', gender: 'fem' as const, photos},
    {stored: {'registration-quiz.quiz-step': step}},
  ] as const;

test('the first photo, from the library, becomes the profile photo', async ({
  server,
  signedInAs,
}) => {
  const {page, id} = await signedInAs(...asked('PhotoQuestion', 3));
  await press(page, 'Add Photo');
  await pickFromLibrary(page, await makePhoto(1080, 1920));
  await expect(page.getByLabel('Taken photo')).toBeVisible();
  await press(page, 'Next');
  await expect(page.getByRole('heading', {name: 'Add More Photos'})).toBeVisible();

  const {files} = server.world.member(id);
  await expect.poll(() => files[0]?.tags.some(tag => tag.startsWith('blurhash:'))).toBe(true);
  const changes = server.log
    .after()
    .filter(({method, path}) => method !== 'GET' && path.startsWith(`/users/${id}/photos`));
  expect(changes[0]).toMatchObject({
    method: 'POST',
    query: {tags: 'aspectRatio:0.563,thumbnail'},
  });
  expect(server.world.member(id).files).toHaveLength(1);
});

test('more photos: progress in the tile, a photo by camera, and one removed', async ({
  server,
  signedInAs,
}) => {
  const {page, id} = await signedInAs(...asked('AddMorePhotos', 1));
  const photos = page.getByRole('button', {name: 'Photo', exact: true});
  const names = () => server.world.member(id).files.map(({basename}) => basename);
  const [first] = names();
  await expect(photos).toHaveCount(1);

  await press(page, 'Add Photos');
  await slowUploads(page, 200_000);
  await pickFromLibrary(page, await makePhoto(1280, 1280));
  await expect(page.getByLabel('Photo being added')).toBeVisible();
  await expect(page.getByRole('button', {name: 'Add Photos'})).toBeDisabled();
  await slowUploads(page);
  await expect(photos).toHaveCount(2);

  await press(page, 'Add More Photos');
  await press(page, 'Take photo using Camera');
  await allow(page);
  await press(page, 'Take a Photo');
  await press(page, 'Next');
  await expect(photos).toHaveCount(3);
  const [, second] = names();

  await page.getByRole('button', {name: 'Photo options'}).nth(1).click();
  await press(page, 'Remove Photo');
  await expect(photos).toHaveCount(2);
  expect(names()).toHaveLength(2);
  expect(names()).toContain(first);
  expect(names()).not.toContain(second);
});

test('a refused camera can be allowed in the settings; the answer is kept', async ({
  signedInAs,
}) => {
  const {page} = await signedInAs(...asked('PhotoQuestion'));
  const takePhoto = async () => {
    await press(page, 'Add Photo');
    await press(page, 'Take photo using Camera');
  };
  await takePhoto();
  await refuse(page);
  await expect(page.getByText('Allow Orvel to Use Camera')).toBeVisible();
  await press(page, 'Close');

  await takePhoto();
  await press(page, 'Allow in Settings');
  await press(page, 'Camera: Off');
  await press(page, 'Done');
  await takePhoto();
  await expect(page.getByRole('button', {name: 'Take a Photo'})).toBeEnabled();
});
