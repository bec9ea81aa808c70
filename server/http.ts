import type {OutgoingHttpHeaders} from 'node:http';
import {Readable} from 'node:stream';
import {buffer} from 'node:stream/consumers';
import {setTimeout as pause} from 'node:timers/promises';
import type {FastifyReply, FastifyRequest} from 'fastify';
import type {LogEntry, RequestLog} from './control/RequestLog';
import type {Rules} from './control/Rules';
import {forbidden, Refusal, unauthorized} from './errors';
import type {Server} from './types';
import type {World} from './world/World';

const CORS = {
  'Access-Control-Allow-Origin': '*',
  'Access-Control-Allow-Methods': 'GET, POST, PUT, PATCH, DELETE',
  'Access-Control-Allow-Headers':
    'Authorization, Cache-Control, Content-Type, Accept, Client-Version, User-Agent, Range',
  'Access-Control-Expose-Headers': 'X-Token, Date, Retry-After, Content-Range',
  'Cross-Origin-Resource-Policy': 'cross-origin',
};

export const pathOf = (request: FastifyRequest) => request.url.split('?')[0] ?? '';

/** `Token token="…"` and the same with a provider's name. */
export const readAuthorization = (header: string | undefined) => {
  const [, scheme, quoted, plain] = header?.match(/^(\w+) (?:token="([^"]*)"|(\S+))$/) ?? [];
  return {scheme, value: quoted ?? plain ?? ''};
};

/** An opening socket counts as a method of its own: polls have the same path. */
const methodOf = (request: FastifyRequest) =>
  request.headers.upgrade?.toLowerCase() === 'websocket' ? 'SOCKET' : request.method;

const isControl = (path: string) => path.startsWith('/_control');

/** The played phone's own line to its messaging service: no request of the application. */
const isMessaging = (path: string) => path.startsWith('/messaging/');

/** What holds for every request: origin headers, the log, failures on demand. */
export const installConventions = (app: Server, log: RequestLog, rules: Rules) => {
  // Some bodies are one bare value, sent with or without quotes.
  app.removeAllContentTypeParsers();
  app.addContentTypeParser('*', {parseAs: 'string'}, (_request, body, done) => {
    const text = String(body);
    try {
      done(null, text === '' ? undefined : JSON.parse(text));
    } catch {
      done(null, text);
    }
  });

  app.addHook('onRequest', async (request, reply) => {
    const path = pathOf(request);
    if (isControl(path)) {
      return;
    }
    reply.headers(CORS);
    if (isMessaging(path)) {
      return;
    }
    if (request.method === 'OPTIONS') {
      return reply.code(204).send();
    }
    request.logged = log.add(toLogEntry(request, path));
    const rule = rules.take(methodOf(request), path, request.logged.query);
    if (!rule) {
      return;
    }
    if (rule.delayMs) {
      await pause(rule.delayMs);
    }
    if (rule.silent || rule.drop) {
      reply.hijack();
      if (rule.drop) {
        // Browsers repeat a request by themselves when nothing at all has come back.
        request.raw.socket.end('dropped\n');
      }
      return;
    }
    request.breakAfter = rule.breakAfter;
    request.holdMs = rule.holdMs;
    reply.headers(rule.headers ?? {});
    if (reply.getHeader('date') === '') {
      reply.removeHeader('date');
      reply.raw.sendDate = false;
    }
    if (rule.status || rule.body !== undefined) {
      return answer(reply, rule.status ?? 200, rule.body ?? {});
    }
  });

  app.addHook('onSend', async request => {
    if (request.holdMs) {
      await pause(request.holdMs);
    }
  });

  app.addHook('onSend', (request, reply, payload, done) => {
    if (request.breakAfter === undefined) {
      done();
    } else {
      breakOff(reply, payload, request.breakAfter).catch(done);
    }
  });

  app.addHook('preValidation', async request => {
    if (request.logged && request.body !== undefined) {
      // As it came: the validator changes the values that it takes for another type.
      request.logged.body = structuredClone(request.body);
    }
  });

  app.addHook('onResponse', async (request, reply) => {
    if (request.logged) {
      request.logged.status = reply.statusCode;
    }
  });

  app.setNotFoundHandler((_request, reply) =>
    answer(reply, 404, {src: 'path', desc: 'There is nothing at this address.'}),
  );

  app.setErrorHandler(
    (error: Error & {validation?: Fault[]; statusCode?: number}, request, reply) => {
      if (error instanceof Refusal) {
        const {status, src, desc, extra} = error;
        return answer(reply, status, {src, desc, ...extra});
      }
      if (error.validation) {
        return answer(reply, 400, {
          src: fieldOf(error.validation[0]) ?? areaOf(request),
          desc: error.message,
        });
      }
      const status = error.statusCode ?? 500;
      if (status >= 500) {
        console.error(error);
      }
      return answer(reply, status, {src: 'request', desc: error.message});
    },
  );
};

/** The areas' routes are for members, but for those that are `open`. */
export const requireSession = (app: Server, current: () => World) => {
  app.addHook('preHandler', async request => {
    const open = request.routeOptions.config.open || isControl(pathOf(request));
    const {scheme, value} = readAuthorization(request.headers.authorization);
    const id = scheme === 'Token' ? current().sessions.memberOf(value) : undefined;
    const member = id === undefined ? undefined : current().members.get(id);
    if (member) {
      request.me = member;
      request.session = value;
      member.lastOnline = new Date();
    } else if (!open) {
      throw unauthorized();
    }
    // In every path `:me` is the signed-in member.
    const {me} = (request.params ?? {}) as {me?: string};
    if (!open && me !== undefined && me !== member?.id) {
      throw forbidden('user');
    }
  });
};

type Fault = {
  instancePath: string;
  params?: {missingProperty?: string; requiredProperties?: string[]};
};

/** The places of a list's elements are no names. */
const fieldOf = (fault?: Fault) =>
  fault?.params?.missingProperty ??
  fault?.params?.requiredProperties?.[0] ??
  (fault?.instancePath
    .replace(/\/\d+(?=\/|$)/g, '')
    .slice(1)
    .replaceAll('/', '.') ||
    undefined);

/** "interests" for a fault in the list that `/users/:me/interests` takes as its whole body. */
const areaOf = ({routeOptions: {url = ''}}: FastifyRequest) =>
  url.split('/').findLast(part => part !== '' && !part.startsWith(':')) ?? 'body';

const toLogEntry = (request: FastifyRequest, path: string): Omit<LogEntry, 'n'> => ({
  method: methodOf(request),
  path,
  query: {...(request.query as Record<string, unknown>)},
  headers: request.headers,
});

/** Announces the whole body, sends its beginning and hangs up. */
const breakOff = async (reply: FastifyReply, payload: unknown, bytes: number) => {
  const body =
    payload instanceof Readable ? await buffer(payload) : Buffer.from((payload ?? '') as string);
  const {socket} = reply.raw;
  reply.header('content-length', body.length);
  reply.raw.writeHead(reply.statusCode, reply.getHeaders() as OutgoingHttpHeaders);
  reply.raw.flushHeaders();
  socket?.end(body.subarray(0, bytes));
};

const answer = (reply: FastifyReply, status: number, body: unknown) =>
  reply.code(status).type('application/json; charset=utf-8').send(JSON.stringify(body));
