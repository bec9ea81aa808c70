import {allow, closeAlert, makePhoto, pickFromLibrary} from './device';
import {expect, joinButton, suspend, test} from './harness';
import {press} from './questionnaire';
import {expectScreen, LOADING} from './screens';

const media = [{baseName: 'old', tags: ['hidden']}];

test('a failed upload says so and leaves the prompt open, and the next photo closes it', async ({
  server,
  signedInAs,
}) => {
  const {page, id} = await signedInAs({media});
  await expectScreen(page, 'AddPublicPhotos', LOADING);
  await page.getByRole('link', {name: 'Profile Picture Guide!'}).click();
  await expectScreen(page, 'Terms');
  await page.getByRole('button', {name: /back|close/i}).click();

  const photo = await makePhoto(640, 640);
  server.rule({method: 'POST', path: `/users/${id}/photos`, status: 500, delayMs: 1000, times: 1});
  await press(page, 'Add Photo');
  await pickFromLibrary(page, photo);
  await expect(page.getByLabel('Photo being added')).toBeVisible();
  await closeAlert(page);

  await press(page, 'Add a photo');
  await expectScreen(page, 'AddPublicPhotos');
  await pickFromLibrary(page, photo);
  await expectScreen(page, 'Feed');
  await expect.poll(() => server.world.member(id).files).toHaveLength(2);
});

test('a photo from the camera closes the camera and the prompt', async ({signedInAs}) => {
  const {page} = await signedInAs({media}, {platform: 'ios'});
  await expectScreen(page, 'AddPublicPhotos', LOADING);
  await press(page, 'Add Photo');
  await press(page, 'Take photo using Camera');
  await allow(page);
  await press(page, 'Take a Photo');
  await press(page, 'Next');
  await expectScreen(page, 'Feed');
});

test('nothing is said of a photo whose member has left', async ({server, signedInAs}) => {
  const {page, id} = await signedInAs({media});
  await expectScreen(page, 'AddPublicPhotos', LOADING);
  server.rule({method: 'POST', path: `/users/${id}/photos`, delayMs: 3000});
  await press(page, 'Add Photo');
  await pickFromLibrary(page, await makePhoto(640, 640));
  await expect(page.getByLabel('Photo being added')).toBeVisible();
  await suspend(server, id);
  await expect(joinButton(page)).toBeVisible();
  // Time for what must not follow.
  await page.waitForTimeout(3500);
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
});
