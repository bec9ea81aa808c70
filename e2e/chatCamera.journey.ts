import type {Page} from '@playwright/test';
import type {StandIn} from '../server/startServer';
import {bensPhone, logOf, openChat} from './chat';
import {
  cameraButton,
  cameraOf,
  FILM,
  openCamera,
  recordForASecond,
  sendPhoto,
  sendShot,
} from './chatCamera';
import {inputButton, messagesPosted} from './chatInput';
import {allow, refuse} from './device';
import {swipe} from './gestures';
import {expect as soon, test} from './harness';
import {eventsSent} from './memberRequests';
import {expectScreen, LOADING} from './screens';

const ANNA = 'anna@orvel.test';
const BEN = '12';

/** Two browsers, their cameras and the server share the machine. */
const expect = soon.configure(LOADING);

const button = (page: Page, name: string) => page.getByRole('button', {name, exact: true}).last();
const requests = (server: StandIn, method: string, path: RegExp) =>
  server.log.after().filter(entry => entry.method === method && path.test(entry.path));
const seenReports = (server: StandIn) => requests(server, 'PATCH', /\/media\/disappear\//);
const uploads = (server: StandIn) => requests(server, 'POST', /^\/dialogs\/usermedia\//);

/** Waits for the post with that number, and gives its meta and its row on either phone. */
const posted = async (server: StandIn, count: number) => {
  await expect.poll(() => messagesPosted(server)).toHaveLength(count);
  const message = messagesPosted(server).at(-1);
  const row = (page: Page) => logOf(page).getByTestId(`message-${message?.tag}`);
  return {
    meta: message?.meta,
    medium: (page: Page) => row(page).getByRole('button', {name: /^(Photo|Video)$/}),
    row,
  };
};

const chooseTime = async (page: Page, from: string, rowsUp: number, chosen: string) => {
  await cameraButton(page, from).click();
  const wheel = page.getByRole('slider');
  for (let row = 0; row < rowsUp; row += 1) {
    await wheel.press('ArrowUp');
  }
  await expect(wheel).toHaveAttribute('aria-valuetext', chosen);
  await button(page, 'Apply').click();
  await expect(wheel).toHaveCount(0);
};

test('photos between two phones: kept, shown once, and for a time', async ({
  signedInAs,
  server,
  browser,
}) => {
  test.slow();
  const {page: anna} = await signedInAs(ANNA, {platform: 'android'});
  await openChat(anna, BEN);
  const ben = await bensPhone(browser, server);
  const viewerOf = (page: Page) => page.getByTestId('photo-viewer');

  await sendPhoto(anna);
  const kept = await posted(server, 1);
  expect(kept.meta).toMatchObject({isFromCamera: true, isSelfie: false, deleteAfter: null});
  await kept.medium(ben).click();
  await expect(viewerOf(ben).getByRole('button', {name: 'Report button'})).toBeVisible();
  await expect(viewerOf(ben).getByRole('progressbar')).toHaveCount(0);
  await viewerOf(ben).getByRole('button', {name: 'Close'}).dblclick();
  await expect(viewerOf(ben)).toHaveCount(0);

  await openCamera(ben, 'Take Selfie');
  await chooseTime(ben, 'Keep in Chat', 1, 'Show Once');
  await cameraButton(ben, 'Take photo').click();
  await sendShot(ben);
  const once = await posted(server, 2);
  expect(once.meta).toMatchObject({deleteAfter: 0});
  await expect(once.medium(anna)).toBeVisible();

  // A photo that has not loaded has not been seen.
  const fullPhoto = /\/dialogs\/usermedia\/9\/12\/[^/]+(?<!\.\d+x\d+)$/;
  await anna.route(fullPhoto, route => route.abort());
  await once.medium(anna).click();
  await expect(button(anna, 'Reload')).toBeVisible();
  await anna.waitForTimeout(600);
  expect(seenReports(server)).toEqual([]);
  await anna.unroute(fullPhoto);
  await button(anna, 'Reload').click();
  await expect(once.medium(ben)).toHaveCount(0);
  await expect(viewerOf(anna).getByRole('img', {name: 'Photo'})).toBeVisible();
  await swipe(anna, {x: 195, y: 300}, {x: 195, y: 600});
  await expect(viewerOf(anna)).toHaveCount(0);
  await expect(once.row(anna)).toBeVisible();
  await expect(once.medium(anna)).toHaveCount(0);

  await openCamera(anna);
  await cameraButton(anna, 'Take photo').click();
  await chooseTime(anna, 'Keep in Chat', 10, '2 seconds');
  await sendShot(anna);
  const timed = await posted(server, 3);
  await timed.medium(ben).click();
  await expect(viewerOf(ben)).toBeVisible();
  await expect(viewerOf(ben)).toHaveCount(0);
  await expect(timed.medium(ben)).toHaveCount(0);
  await expect(timed.medium(anna)).toHaveCount(0);

  await expect
    .poll(() => seenReports(server))
    .toMatchObject([
      {body: {meta: {deleteAfter: 0, reference: null}}},
      {body: {meta: {deleteAfter: 2000, reference: null}}},
    ]);
  await expect
    .poll(() => eventsSent(server, 'Orvel_Chat_take-photo_click_send'))
    .toMatchObject([
      {chat_id: '9:12', disappear: 'keep_in_chat', is_hidden: false},
      {disappear: '2_seconds', is_hidden: true},
    ]);
  await ben.context().close();
});

test('a video waits for safe mode, then goes kept or shown once', async ({
  signedInAs,
  server,
  browser,
}) => {
  test.slow();
  const {page: anna} = await signedInAs(ANNA, {platform: 'android'});
  await openChat(anna, BEN);
  const ben = await bensPhone(browser, server);
  const notice = ben.getByText(
    'To send videos Safe Mode in this chat should be disabled for both you and Anna.',
  );
  const closeNotice = async () => {
    await expect(notice).toBeVisible();
    await button(ben, 'Close').click();
    await expect(notice).toHaveCount(0);
    await expect(cameraButton(ben, 'Take photo')).toBeVisible();
  };

  await openCamera(ben);
  await cameraButton(ben, 'Video').click();
  await allow(ben);
  await closeNotice();
  await posted(server, 1);
  await cameraButton(ben, 'Video').click();
  await closeNotice();

  await openCamera(anna);
  await swipe(anna, {x: 300, y: 400}, {x: 100, y: 400});
  await allow(anna);
  await expect(anna.getByText('Disabling Safe Mode')).toBeVisible();
  await expect(anna.getByLabel('Record video')).toHaveCount(0);
  expect(messagesPosted(server)).toMatchObject([{text: 'Video', meta: {isVideoTry: true}}]);
  expect(requests(server, 'POST', /^\/notifications\/video\/safemode\/12\/9$/)).toHaveLength(1);
  await button(anna, 'Disable Safe Mode').click();
  await recordForASecond(anna);
  await cameraButton(anna, 'Loop Off').click();
  await expect(cameraButton(anna, 'Loop On')).toBeVisible();
  await sendShot(anna);
  const kept = await posted(server, 2);
  expect(kept.meta).toMatchObject({deleteAfter: null, video: {isLoop: true, hasSound: true}});

  await cameraButton(ben, 'Video').click();
  await cameraButton(ben, 'Sound On').click();
  await expect(cameraButton(ben, 'Sound Off')).toBeVisible();
  await recordForASecond(ben);
  await chooseTime(ben, 'Keep in Chat', 1, 'Show Once');
  await sendShot(ben);
  const once = await posted(server, 3);
  expect(once.meta).toMatchObject({deleteAfter: 0, video: {isLoop: false, hasSound: false}});

  // So short a video can come and go between two looks.
  await anna.evaluate(
    `document.addEventListener('playing', ({target}) => { window.wasMuted = target.muted; }, true)`,
  );
  await once.medium(anna).click();
  await expect.poll(() => anna.evaluate('window.wasMuted')).toBe(true);
  await expect(anna.getByTestId('video-viewer')).toHaveCount(0);
  await expect(once.medium(anna)).toHaveCount(0);
  await expect(once.medium(ben)).toHaveCount(0);

  await kept.medium(ben).click();
  const looping = ben.getByTestId('video-viewer').locator('video');
  await looping.evaluate(video => new Promise(ended => video.addEventListener('ended', ended)));
  await expect(looping).toHaveJSProperty('paused', false);
  await expectScreen(ben, 'ViewVideo');
  await expect.poll(() => seenReports(server)).toHaveLength(1);
  await ben.context().close();
});

test('what was discarded is not sent', async ({signedInAs, server}) => {
  const {page} = await signedInAs(ANNA, {platform: 'ios'});
  await openChat(page, BEN);
  await openCamera(page);
  const sendAndAtOnce = async (name: string) => {
    await cameraButton(page, 'Take photo').click();
    await expect(cameraButton(page, 'Send')).toBeEnabled();
    const other = await cameraButton(page, name).elementHandle();
    await cameraButton(page, 'Send').evaluate((send, second) => {
      (send as HTMLElement).click();
      (second as HTMLElement).click();
    }, other);
  };
  await sendAndAtOnce('Retake');
  await expect(cameraButton(page, 'Take photo')).toBeVisible();

  // From here on, making a photo smaller lasts until the journey lets it end.
  await page.evaluate(`{
    const open = createImageBitmap;
    window.createImageBitmap = (...given) =>
      new Promise(go => { window.endResizing = go; }).then(() => open(...given));
  }`);
  for (const name of ['Retake', 'Close']) {
    await cameraButton(page, 'Take photo').click();
    await cameraButton(page, 'Send').click();
    await page.waitForFunction('window.endResizing');
    await cameraButton(page, name).click();
    await page.evaluate('endResizing(); window.endResizing = undefined');
  }
  await expect(cameraOf(page)).toHaveCount(0);
  await expectScreen(page, 'Chat');
  await page.waitForTimeout(500);
  expect([...uploads(server), ...messagesPosted(server)]).toEqual([]);
});

test('a video of the gallery is dropped under safe mode and sent without it', async ({
  signedInAs,
  server,
}) => {
  const {page} = await signedInAs(ANNA, {platform: 'android'});
  await openChat(page, BEN);
  page.on('filechooser', chooser => chooser.setFiles(FILM));
  await openCamera(page, 'Choose from Gallery');
  await expect(page.getByText('Disabling Safe Mode')).toBeVisible();
  await page.goBack();
  await expect(cameraButton(page, 'Take photo')).toBeVisible();

  await cameraButton(page, 'Choose from Gallery').click();
  await button(page, 'Disable Safe Mode').click();
  await expectScreen(page, 'SelfieCamera');
  // Her microphone was never allowed, and a finished video does not need it.
  await cameraButton(page, 'Sound Off').click();
  await expect(cameraButton(page, 'Sound On')).toBeVisible();
  await cameraButton(page, 'Send').dblclick();
  const {meta} = await posted(server, 1);
  expect(meta).toMatchObject({isFromCamera: false, video: {hasSound: true}});
  expect(uploads(server)).toHaveLength(1);

  // Without the microphone a recording is silent.
  await openCamera(page);
  await cameraButton(page, 'Video').click();
  await refuse(page);
  await expectScreen(page, 'MicrophoneRequestModal');
  await page.goBack();
  await expect(cameraButton(page, 'Record video')).toBeVisible();
  await expect(cameraButton(page, 'Sound Off')).toBeVisible();
});

test('an AI companion gets only photos that stay, also when it was unknown at the first press', async ({
  signedInAs,
  server,
}) => {
  const {id} = server.control.member({name: 'Tom', isAi: true});
  server.control.chat('9', id, 4);
  const {page} = await signedInAs(ANNA, {platform: 'ios'});
  let answer = () => {};
  const answered = new Promise<void>(resolve => {
    answer = resolve;
  });
  await page.route(new RegExp(`/users/${id}(\\?|$)`), route =>
    answered.then(() => route.continue()),
  );
  await openChat(page, id);
  await inputButton(page, 'Add media').click();
  await expect(button(page, 'Take Photo or Video')).toBeVisible();
  answer();
  await expect(page.getByTestId(`chat-${id}`).getByText('Tom', {exact: true})).toBeAttached();
  await button(page, 'Take Selfie').click();
  await allow(page);

  await expect(cameraOf(page).getByRole('heading')).toHaveText('Send to Tom');
  await expect(cameraOf(page).getByRole('button', {name: /^(Video|Keep in Chat)$/})).toHaveCount(0);
  await cameraButton(page, 'Take photo').click();
  await sendShot(page);
  expect((await posted(server, 1)).meta).toMatchObject({deleteAfter: null});
});
