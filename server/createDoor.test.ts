/*
 * Runs the door in front of two small servers that echo their name and the path they received, so
 * each answer shows where a request went and what was left of its query.
 */
import {once} from 'node:events';
import {createServer, type Server} from 'node:http';
import type {AddressInfo} from 'node:net';
import {createDoor} from '../scripts/lib/createDoor.mjs';

const running: Server[] = [];

const listen = async (server: Server) => {
  // Port 0 lets the system pick a free one. The server is noted before the wait, so the cleanup
  // reaches it even if listening fails.
  running.push(server.listen(0));
  await once(server, 'listening');
  return (server.address() as AddressInfo).port;
};

/** Answers with its name and the address that it was asked for. */
const named = (name: string) => createServer(({url}, reply) => reply.end(`${name} ${url}`));

afterEach(() => {
  for (const server of running.splice(0)) {
    server.close();
    // Ends connections that are still open, which `close` alone may wait for.
    server.closeAllConnections();
  }
});

test('the door leads each request to its server, and a page keeps its parameters to itself', async () => {
  const bundler = await listen(named('bundler'));
  const standIn = await listen(named('stand-in'));
  const door = await listen(createDoor({bundler, standIn}));
  const ask = async (path: string) => (await fetch(`http://localhost:${door}${path}`)).text();

  expect(await ask('/?platform=ios')).toBe('bundler /');
  expect(await ask('/app/likes?platform=android')).toBe('bundler /app/likes');
  expect(await ask('/index.bundle?platform=web')).toBe('bundler /index.bundle?platform=web');
  expect(await ask('/users/9?platform=ios')).toBe('stand-in /users/9?platform=ios');
});
