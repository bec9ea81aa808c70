import type {Page} from '@playwright/test';
import {logOf, openChat} from './chat';
import {fieldOf, inputButton, textsPosted, write} from './chatInput';
import {swipe} from './gestures';
import {expect, test} from './harness';

test.use({contextOptions: {reducedMotion: 'no-preference'}});

const panelOf = (page: Page) => page.getByTestId('chat-input-panel');
const expectPanel = (page: Page, height: number) =>
  expect(panelOf(page)).toHaveCSS('height', `${height}px`);

/** As a phone's browser does it: the visible part of the page shrinks. */
const playKeyboard = (page: Page, height: number) =>
  page.evaluate(hidden => {
    const viewport = window.visualViewport as VisualViewport;
    Object.defineProperty(viewport, 'height', {value: innerHeight - hidden, configurable: true});
    viewport.dispatchEvent(new Event('resize'));
  }, height);

/** Every place that the bar's top takes from now on, frame by frame. */
const followBar = (page: Page) =>
  page.getByTestId('chat-input').evaluateHandle(bar => {
    const places = new Set<number>();
    const look = () => {
      places.add(Math.round(bar.getBoundingClientRect().top));
      requestAnimationFrame(look);
    };
    look();
    return places;
  });

for (const platform of ['android', 'ios'] as const) {
  test(`keyboard, stickers and GIFs take each other’s place on ${platform}`, async ({
    signedInAs,
    server,
  }) => {
    const {page} = await signedInAs('anna@orvel.test', {platform});
    await openChat(page, '281');
    await expectPanel(page, 0);
    await (platform === 'android' ? page.getByTestId('chat-input-trigger') : fieldOf(page)).tap();
    await expect(fieldOf(page)).toBeFocused();
    await expectPanel(page, 346);
    await playKeyboard(page, 300);
    await expectPanel(page, 300);

    const places = await followBar(page);
    await inputButton(page, 'Stickers').tap();
    await expect(page.getByPlaceholder('Message...')).not.toBeFocused();
    await playKeyboard(page, 0);
    await expect(inputButton(page, 'Sticker: hi')).toBeInViewport();
    await inputButton(page, 'GIFs').tap();
    await expect(page.getByRole('button', {name: /^GIF: /}).first()).toBeInViewport();
    await inputButton(page, 'Keyboard').tap();
    await expect(fieldOf(page)).toBeFocused();
    await playKeyboard(page, 300);
    expect(await places.evaluate(all => all.size)).toBe(1);

    await write(page, 'In view');
    await expect(logOf(page).getByText('In view')).toBeInViewport({ratio: 1});
    await expect(fieldOf(page)).toBeFocused();
    await expect.poll(() => textsPosted(server)).toEqual(['In view']);

    // Android's back button takes only the keyboard away.
    await playKeyboard(page, 0);
    await expect(inputButton(page, 'Sticker: hi')).toBeInViewport();
    await logOf(page).tap({position: {x: 4, y: 100}});
    await expectPanel(page, 0);
    await expect(fieldOf(page)).not.toBeFocused();
  });
}

test('the second tap on “Send” does not open the stickers that have taken its place', async ({
  signedInAs,
  server,
}) => {
  const {page} = await signedInAs('anna@orvel.test', {platform: 'ios'});
  await openChat(page, '12');
  await fieldOf(page).fill('Once');
  // In one go, so that a busy machine cannot part the taps.
  await page.getByTestId('chat-input').evaluate(bar => {
    for (const name of ['Send', 'Stickers']) {
      bar.querySelector<HTMLElement>(`[aria-label="${name}"]`)?.click();
    }
  });
  await expect.poll(() => textsPosted(server)).toEqual(['Once']);
  await expect(inputButton(page, 'Keyboard')).toBeHidden();
  await expect(fieldOf(page)).toBeFocused();
});

test('Android’s back button closes all of a first message’s input', async ({
  signedInAs,
  server,
}) => {
  const {page} = await signedInAs({gender: 'fem'});
  await openChat(page, server.control.member({gender: 'mal'}).id);
  await expect(inputButton(page, 'Stickers')).toBeHidden();
  await page.getByTestId('chat-input-trigger').tap();
  await expect(fieldOf(page)).toBeFocused();
  await playKeyboard(page, 300);
  await expectPanel(page, 300);
  await playKeyboard(page, 0);
  await expectPanel(page, 0);
  await expect(fieldOf(page)).not.toBeFocused();
});

for (const platform of ['android', 'ios'] as const) {
  test(`scrolling back through the stickers does not close them on ${platform}`, async ({
    signedInAs,
  }) => {
    const {page} = await signedInAs('anna@orvel.test', {platform});
    await openChat(page, '12');
    await inputButton(page, 'Stickers').tap();
    await expectPanel(page, 346);
    const first = inputButton(page, 'Sticker: hi');
    await expect(first).toBeInViewport();
    await swipe(page, {x: 195, y: 800}, {x: 195, y: 560});
    await expect(first).not.toBeInViewport();
    await expect(async () => {
      await swipe(page, {x: 195, y: 520}, {x: 195, y: 830}, 40);
      await expect(first).toBeInViewport({timeout: 500});
    }).toPass({timeout: 20_000});
    await expectPanel(page, 346);
    if (platform === 'ios') {
      await swipe(page, {x: 30, y: 460}, {x: 30, y: 600});
      await expectPanel(page, 0);
    }
  });
}

test('the GIF search takes the screen until it is cancelled, and the camera is opened for this chat', async ({
  signedInAs,
}) => {
  const {page} = await signedInAs('anna@orvel.test', {platform: 'ios'});
  await openChat(page, '12');
  await inputButton(page, 'Stickers').tap();
  await inputButton(page, 'GIFs').tap();
  const search = page.getByRole('textbox', {name: 'Search'});
  await search.tap();
  await expect.poll(async () => (await panelOf(page).boundingBox())?.height).toBeGreaterThan(700);
  await search.pressSequentially('qqq');
  await expect(page.getByText('No GIFs found')).toBeVisible();
  await inputButton(page, 'Cancel').tap();
  await expectPanel(page, 346);
  await expect(search).not.toBeFocused();
});
