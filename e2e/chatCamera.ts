import {readFileSync} from 'node:fs';
import type {Page} from '@playwright/test';
import {inputButton} from './chatInput';
import {allow} from './device';
import {expect} from './harness';
import {LOADING} from './screens';

export const cameraOf = (page: Page) => page.getByTestId('chat-camera');

export const cameraButton = (page: Page, name: string) =>
  cameraOf(page).getByRole('button', {name, exact: true});

/** From the open chat. The phone asks for the camera the first time. */
export const openCamera = async (page: Page, entry = 'Take Photo or Video') => {
  await inputButton(page, 'Add media').click();
  await page.getByRole('button', {name: entry}).click();
  await expect(cameraOf(page).or(page.getByRole('alertdialog'))).toBeVisible(LOADING);
  if (await page.getByRole('alertdialog').isVisible()) {
    await allow(page);
  }
  await expect(cameraOf(page)).toBeVisible(LOADING);
};

export const sendShot = async (page: Page) => {
  await cameraButton(page, 'Send').click();
  await expect(cameraOf(page)).toHaveCount(0, LOADING);
};

export const sendPhoto = async (page: Page) => {
  await openCamera(page);
  await cameraButton(page, 'Take photo').click();
  await sendShot(page);
};

export const recordForASecond = async (page: Page) => {
  await cameraButton(page, 'Record video').click();
  await expect(cameraOf(page).getByRole('timer')).not.toHaveText('00:00:00');
  await cameraButton(page, 'Stop recording').click();
};

export const FILM = {
  name: 'evening.mp4',
  mimeType: 'video/mp4',
  buffer: readFileSync(require.resolve('../server/media/clips/evening.mp4')),
};
