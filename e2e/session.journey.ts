import type {Page} from '@playwright/test';
import type {StandIn} from '../server/startServer';
import {WsEventType} from '../src/api/realtime/wsEventType';
import {expect, joinButton, test} from './harness';

test('a stored token signs the member in without a screen', async ({server, signedInAs}) => {
  const {page, id} = await signedInAs('anna@orvel.test');
  const requests = () => server.log.after().map(({method, path}) => `${method} ${path}`);
  await expect.poll(requests).toContain(`SOCKET /events/${id}`);
  await expect(joinButton(page)).toBeHidden();
  expect(requests().filter(request => request === 'GET /identity')).toHaveLength(1);
});

/** After a restart the start screen shows again, and nobody asks with the former token. */
const expectSignedOutForGood = async (page: Page, server: StandIn, token: string) => {
  await expect(joinButton(page)).toBeVisible();
  server.log.clear();
  await page.reload();
  await expect(joinButton(page)).toBeVisible();
  // A photo that the former page still waited for may come by as late as this.
  const asked = server.log.after().filter(({path}) => !path.includes('/photos/'));
  expect(JSON.stringify(asked)).not.toContain(token);
};

test('a refused token leads to the start screen', async ({server, signedInAs}) => {
  server.rule({method: 'GET', path: '/identity', status: 401});
  const {page, token} = await signedInAs({});
  await expectSignedOutForGood(page, server, token);
});

test('a suspended member is signed out', async ({server, signedInAs}) => {
  const {page, id, token} = await signedInAs({});
  const opened = () => server.log.after().some(({method}) => method === 'SOCKET');
  await expect.poll(opened).toBe(true);
  server.control.event(id, WsEventType.UserSuspended);
  await expectSignedOutForGood(page, server, token);
});

test('a lost socket comes back with the place in the stream', async ({server, signedInAs}) => {
  const {page, id} = await signedInAs({});
  const sockets = () => server.log.after().filter(({method}) => method === 'SOCKET');
  await expect.poll(() => sockets().length).toBe(1);
  server.rule({method: 'SOCKET', path: `/events/${id}`, drop: true, times: 2});
  await expect.poll(() => sockets().length).toBe(3);

  await page.context().setOffline(true);
  server.log.clear();
  await page.context().setOffline(false);
  await expect.poll(() => sockets().length).toBe(1);
  expect(sockets()[0]?.query).toHaveProperty('sync');
});
