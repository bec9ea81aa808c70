import type {AddressInfo} from 'node:net';
import multipart from '@fastify/multipart';
import websocket from '@fastify/websocket';
import fastify from 'fastify';
import {createControl} from './control/createControl';
import {RequestLog} from './control/RequestLog';
import {type Rule, Rules} from './control/Rules';
import {controlRoutes} from './control/routes';
import {installConventions, requireSession} from './http';
import {areas} from './routes';
import {siteRoutes} from './routes/site';
import type {Server} from './types';
import {seed} from './world/seed';
import {World} from './world/World';

export type StandIn = Awaited<ReturnType<typeof startServer>>;

export type StartOptions = {
  /** 0 takes a free one. */
  port?: number;
  host?: string;
  /** Folder of the built browser version, served at the same address. */
  site?: string;
  /** Members like, visit and answer by themselves. */
  habits?: boolean;
};

/** Starts the stand-in server. Tests in the same process steer it through what it returns. */
export const startServer = async ({
  port = 0,
  host = '127.0.0.1',
  site,
  habits = false,
}: StartOptions = {}) => {
  const log = new RequestLog();
  const rules = new Rules();
  let world = new World();

  const prepare = () => {
    world.onDelivery = (method, to, body) =>
      log.add({method, path: to, query: {}, headers: {}, body});
    seed(world);
    world.habits.on = habits;
  };
  prepare();

  const reset = () => {
    world.timers.clear();
    world = new World();
    log.clear();
    rules.remove();
    prepare();
    // Whoever still listens would hear nothing of the new world.
    app.websocketServer.clients.forEach(socket => socket.terminate());
  };

  // Routes keep the proxy, so that a reset can change the world below them.
  const current = new Proxy({} as World, {
    get: (_target, key) => {
      const value = Reflect.get(world, key);
      return typeof value === 'function' ? value.bind(world) : value;
    },
    set: (_target, key, value) => Reflect.set(world, key, value),
  });

  const control = createControl(current);

  const app: Server = fastify({
    bodyLimit: 64 * 1024 * 1024,
    forceCloseConnections: true,
    // In front of it stands the door of `npm run dev`, which tells who asks.
    trustProxy: 'loopback',
    // Long mail addresses stand in paths.
    routerOptions: {maxParamLength: 1000},
  });
  await app.register(websocket, {
    options: {handleProtocols: protocols => (protocols.has('orvel') ? 'orvel' : false)},
  });
  app.websocketServer.on('connection', (socket, request) =>
    rules.watch(socket, request.url?.split('?')[0] ?? ''),
  );
  installConventions(app, log, rules);
  await app.register(multipart, {limits: {fileSize: 64 * 1024 * 1024}});
  await app.register(async scope => {
    requireSession(scope as Server, () => world);
    for (const area of areas) {
      area(scope as Server, current);
    }
  });
  await app.register(async scope => controlRoutes(scope as Server, {control, log, rules, reset}));
  if (site) {
    siteRoutes(app, site);
  }

  await app.listen({port, host});
  const address = app.server.address() as AddressInfo;

  return {
    url: `http://${host === '0.0.0.0' ? 'localhost' : host}:${address.port}`,
    port: address.port,
    log,
    control,
    reset,
    get world() {
      return world;
    },
    /** Treats matching requests so until the returned function is called. */
    rule: (rule: Rule) => {
      const id = rules.add(rule);
      return () => rules.remove(id);
    },
    close: async () => {
      world.timers.clear();
      await app.close();
    },
  };
};
