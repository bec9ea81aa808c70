import {allow, closeAlert} from './device';
import {expect, test} from './harness';
import {press} from './questionnaire';

test('a selfie opens what has waited for it', async ({server, signedInAs}) => {
  const {page, id} = await signedInAs({verification: 'required'}, {path: '/?link=orvel:///likes'});
  await expect(page.getByRole('heading', {name: 'Oops! Try Again.'})).toBeVisible();
  await press(page, 'Take Selfie');
  await allow(page);
  await press(page, 'Take a Photo');

  const selfie = {method: 'PUT', path: `/users/${id}/verification/photo`};
  server.rule({...selfie, status: 500, times: 1});
  await press(page, 'Next');
  await expect(page.getByText('Something Went Wrong')).toBeVisible();
  await closeAlert(page);
  await expect(page.getByLabel('Taken photo')).toBeVisible();
  await expect(page.getByRole('heading', {name: 'Added Me'})).toBeHidden();

  await press(page, 'Next');
  await expect(page.getByRole('heading', {name: 'Added Me'})).toBeVisible();
  expect(server.world.member(id).verification).not.toBe('required');
});

test('likes that are held back come first', async ({server, open}) => {
  const {control, world} = server;
  const me = control.member({verification: 'required'});
  const liked = control.member({name: 'Alexandra', birthday: '1996-03-01T00:00:00.000Z'});
  world.likes.give(world.member(me.id), world.member(liked.id));
  const page = await open({token: me.token});
  await expect(page.getByText('Connect With People You’ve Added')).toBeVisible();
  await expect(page.getByText(/^Alexan\.\., \d\d$/)).toBeVisible();
  await press(page, 'Continue');
  await expect(page.getByRole('heading', {name: 'Just A Quick Check'})).toBeVisible();
  await press(page, 'Complete Verification');
  await allow(page);
  await expect(page.getByRole('button', {name: 'Take a Photo'})).toBeEnabled();
});

test('a man on the waiting list is not asked for a selfie', async ({signedInAs}) => {
  const {page} = await signedInAs({
    gender: 'mal',
    waitlist: 'in-progress',
    verification: 'required',
  });
  await expect(page.getByText('Almost There!')).toBeVisible();
  await page.waitForTimeout(1000);
  await expect(page.getByText('Oops! Try Again.')).toBeHidden();
});
