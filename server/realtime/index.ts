import type {WebSocket} from '@fastify/websocket';
import type {FastifyRequest} from 'fastify';
import {unauthorized} from '../errors';
import {readAuthorization} from '../http';
import type {Area} from '../types';
import type {World} from '../world/World';

/**
 * A browser cannot set headers on a socket. It offers the session token, in base64url, as a
 * second subprotocol instead.
 */
const sessionOf = (request: FastifyRequest) => {
  const {scheme, value} = readAuthorization(request.headers.authorization);
  if (scheme === 'Token' || !request.ws) {
    return value;
  }
  const offered = String(request.headers['sec-websocket-protocol'] ?? '').split(/,\s*/);
  const token = offered.find(protocol => protocol !== 'orvel') ?? '';
  return Buffer.from(token, 'base64url').toString('utf8');
};

type Reader = {member: string; session: string; sync?: string};

const follow = (world: World, socket: WebSocket, {member, session, sync}: Reader) => {
  const send = (envelope: unknown) => socket.send(JSON.stringify(envelope));
  world.streams.catchUp(member, session, sync).forEach(send);
  if (sync) {
    // Every socket is opened by an "init"; with a cursor of its own it carries none.
    send({type: 'init'});
  }
  const stop = world.streams.listen(member, send, session);
  socket.on('close', stop);
  // A broken connection ends in "close" as well.
  socket.on('error', () => {});
};

/** The event stream of a member, over a socket or polled. */
export const realtimeRoutes: Area = (app, world) => {
  type Stream = {Params: {member: string}; Querystring: {sync?: string}};

  app.route<Stream>({
    method: 'GET',
    url: '/events/:member',
    config: {open: true},
    preValidation: async request => {
      if (world.sessions.memberOf(sessionOf(request)) !== request.params.member) {
        throw unauthorized();
      }
    },
    handler: async request =>
      world.streams.catchUp(request.params.member, sessionOf(request), request.query.sync),
    wsHandler: (socket, request) =>
      follow(world, socket, {
        member: request.params.member,
        session: sessionOf(request),
        sync: request.query.sync,
      }),
  });
};
