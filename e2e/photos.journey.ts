import type {Route} from '@playwright/test';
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

test('a first photo whose sheet was closed replaces no other and ends no step', async ({
  server,
  signedInAs,
}) => {
  const {page, id} = await signedInAs(...asked('PhotoQuestion', 2));
  await press(page, 'Add Photo');
  await pickFromLibrary(page, await makePhoto(600, 800));
  const held = new Promise<Route>(resolve =>
    page.route(`**/users/${id}/photos?*`, resolve, {times: 1}),
  );
  await press(page, 'Next');
  const upload = await held;
  await press(page, 'Close');
  await upload.continue();

  const photoCount = () => server.world.member(id).files.length;
  await expect.poll(photoCount).toBe(3);
  // Time for what must not follow.
  await page.waitForTimeout(1500);
  expect(photoCount()).toBe(3);
  await expect(page.getByRole('heading', {name: 'Add Your First Photo'})).toBeVisible();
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

  // The next photo waits for a removal that is on its way, and shows meanwhile.
  server.rule({method: 'PUT', path: `/users/${id}/photos`, delayMs: 4000, times: 1});
  await page.getByRole('button', {name: 'Photo options'}).nth(1).click();
  await press(page, 'Remove Photo');
  await press(page, 'Add More Photos');
  await pickFromLibrary(page, await makePhoto(600, 800));
  await expect(page.getByLabel('Photo being added')).toBeVisible();
  await expect(page.getByRole('button', {name: 'Add More Photos'})).toBeDisabled();
  expect(names()).toHaveLength(2);
  await expect(page.getByLabel('Photo being added')).toBeHidden({timeout: 10_000});
  expect(names()).toEqual([expect.any(String), first]);

  // What has not left the phone is on no server, and nobody looks for it.
  await page.context().setOffline(true);
  await press(page, 'Add More Photos');
  await pickFromLibrary(page, await makePhoto(600, 800));
  await expect(page.getByText('Something Went Wrong')).toBeVisible({timeout: 5000});
});

test.describe('with ordinary motion', () => {
  test.use({contextOptions: {reducedMotion: 'no-preference'}});

  test('a sheet that is closed while its photo is sent leads nowhere and removes nothing', async ({
    server,
    signedInAs,
  }) => {
    const {page, id} = await signedInAs(...asked('PhotoQuestion'));
    await press(page, 'Add Photo');
    await pickFromLibrary(page, await makePhoto(600, 800));
    await press(page, 'Next');
    await press(page, 'Add Photos');
    // Covered screens stay in the page.
    await expect.soft(page.getByText('Add Your First Photo')).toHaveCount(0);
    await press(page, 'Take photo using Camera');
    await allow(page);
    await press(page, 'Take a Photo');
    server.rule({method: 'POST', path: `/users/${id}/photos`, delayMs: 2000});
    await press(page, 'Next');
    await press(page, 'Close');

    await expect(page.getByRole('button', {name: 'Photo', exact: true})).toHaveCount(2);
    await press(page, 'Next');
    await expect(page.getByRole('heading', {name: 'Get Ready to Shine!'})).toBeVisible();
    expect(server.world.member(id).files).toHaveLength(2);
  });

  test('a double tap on the sheet’s X does not press the Skip below it', async ({signedInAs}) => {
    const {page} = await signedInAs(...asked('AddMorePhotos', 1));
    await press(page, 'Add Photos');
    await press(page, 'Take photo using Camera');
    await allow(page);
    await page.getByRole('button', {name: 'Close'}).dblclick({delay: 60});
    await press(page, 'Add Photos');
    await expect(page.getByRole('button', {name: 'Pick from my Gallery'})).toBeVisible();
  });
});

test('a man reads the texts for men although his answer was not saved', async ({
  server,
  signedInAs,
}) => {
  server.rule({method: 'PATCH', path: '/**', status: 500});
  const [member, {stored}] = asked('PhotoQuestion');
  const {page} = await signedInAs(member, {
    stored: {...stored, 'registration-quiz.user-gender': 'mal'},
  });
  await expect
    .poll(() => server.log.after().some(({path}) => path.startsWith('/users/private/')))
    .toBe(true);
  await press(page, 'Add Photo');
  await press(page, 'Cancel');
  await expect(page.getByText('Show your energy, tell a story!')).toBeVisible();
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
