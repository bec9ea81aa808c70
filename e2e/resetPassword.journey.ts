import type {Page} from '@playwright/test';
import type {StandIn} from '../server/startServer';
import {expect, joinButton, suspend, test} from './harness';

/** Whoever is signed in also tells the server of their place. */
const passwordChanges = ({log}: StandIn) =>
  log.after().filter(({method, path}) => method === 'PATCH' && path === '/identity');
const linkFor = ({world, url}: StandIn, email: string) =>
  `/${new URL(`#overlay,password&token=${world.sessions.makeResetToken(world.byEmail(email)?.id ?? '')}`, url).hash}`;

const changePassword = async (page: Page, password: string) => {
  await page.getByPlaceholder('Password').fill(password);
  await page.getByRole('button', {name: 'Change Password'}).click();
};

test('a link from the inbox changes the password', async ({open, server}) => {
  const page = await open();
  await joinButton(page).click();
  await page.getByRole('button', {name: 'Reset Password'}).click();
  const email = page.getByPlaceholder('Email').filter({visible: true});
  await email.fill('ben@orvel.test');
  await email.press('Enter');
  await expect(
    page.getByText('Click the link that has been sent to ben@orvel.test.'),
  ).toBeVisible();

  const opened = page.context().waitForEvent('page');
  await page.getByRole('button', {name: 'Go to Inbox'}).click();
  const inbox = await opened;
  await inbox.getByRole('link', {name: 'Open the link'}).first().click();
  await changePassword(inbox, 'another one');
  await expect(inbox.getByTestId('feed-screen-tab')).toBeVisible();
  expect(server.world.byEmail('ben@orvel.test')?.password).toBe('another one');

  // The sign-up form takes the address over from where it was left.
  await page.getByRole('button', {name: 'Close'}).click();
  await expect(page.getByPlaceholder('Email')).toHaveValue('ben@orvel.test');
  await expect(page.getByPlaceholder('Password')).toBeFocused();
});

test('the password is changed once, however long the screen stays', async ({open, server}) => {
  server.rule({method: 'GET', path: '/users/*/tags', silent: true});
  const page = await open({path: linkFor(server, 'ben@orvel.test')});
  const changed = page.waitForResponse(
    answer => answer.request().method() === 'PATCH' && answer.url().endsWith('/identity'),
  );
  await changePassword(page, 'another one');
  await (await changed).finished();
  await page.getByPlaceholder('Password').press('Enter', {delay: 100});
  await expect(page.getByRole('button', {name: 'Change Password'})).toBeDisabled();
  expect(passwordChanges(server)).toHaveLength(1);
});

test('an outdated link leads to a new one', async ({open, server}) => {
  const page = await open({path: '/#overlay,password&token=outdated'});
  await changePassword(page, 'another one');
  await expect(
    page.getByText('Password reset link has expired. Reset your password again to get a new link'),
  ).toBeVisible();
  expect(passwordChanges(server)).toEqual([]);
  await page.getByRole('button', {name: 'Reset Password'}).click();
  await expect(page.getByText('Enter your email to receive a link')).toBeVisible();
});

test('a link that cannot be checked changes nothing and can be tried again', async ({
  open,
  server,
}) => {
  const path = linkFor(server, 'ben@orvel.test');
  server.rule({method: 'GET', path: '/identity', status: 500, times: 1});
  const page = await open({path});
  await changePassword(page, 'another one');
  await page.getByRole('alertdialog').getByRole('button', {name: 'Close'}).click();
  expect(passwordChanges(server)).toEqual([]);

  await page.getByRole('button', {name: 'Change Password'}).click();
  await expect(page.getByTestId('feed-screen-tab')).toBeVisible();
  const authorization = `Token token="${path.split('token=')[1]}"`;
  await expect
    .poll(() => passwordChanges(server))
    .toMatchObject([{body: {password: 'another one'}, headers: {authorization}}]);
});

test('a used link does not act again after a reload', async ({open, server}) => {
  const page = await open({path: linkFor(server, 'ben@orvel.test')});
  await changePassword(page, 'another one');
  await expect(page.getByTestId('feed-screen-tab')).toBeVisible();

  await page.reload();
  await expect(page.getByTestId('feed-screen-tab')).toBeVisible();
  await suspend(server, server.world.byEmail('ben@orvel.test')?.id ?? '');
  await expect(joinButton(page)).toBeVisible();
  await page.waitForTimeout(600);
  await expect(page).toHaveTitle('Orvel · Start');
});
