import type {EventEnvelope, WsEventType} from '@/api/realtime/wsEventType';
import type {StandIn} from './startServer';
import {SEEDED_PASSWORD} from './world/seed';

type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';

/** A signed-in member for tests. In its paths `:me` stands for the own id. */
export const signIn = async ({url, world}: StandIn, who: string) => {
  const member = world.byEmail(who.includes('@') ? who : `${who}@orvel.test`);
  if (!member) {
    throw new Error(`There is no account ${who}`);
  }
  const {id, email, password = SEEDED_PASSWORD} = member;
  const credentials = Buffer.from(`${email}:${password}`).toString('base64');
  const answer = await fetch(`${url}/identity`, {headers: {authorization: `Basic ${credentials}`}});
  const authorization = `Token token="${answer.headers.get('x-token')}"`;

  const call = async (
    method: Method,
    path: string,
    body?: unknown,
    accept = 'application/json',
  ) => {
    const response = await fetch(url + path.replace(':me', id), {
      method,
      headers: {
        authorization,
        accept,
        ...(body !== undefined && {'content-type': 'application/json'}),
      },
      body: body === undefined ? undefined : JSON.stringify(body),
    });
    const text = await response.text();
    return {status: response.status, body: text === '' ? undefined : JSON.parse(text)};
  };

  let sync = '';
  /** Realtime events since the last time. */
  const hear = async (): Promise<EventEnvelope[]> => {
    const {body} = await call('GET', `/events/:me${sync && `?sync=${sync}`}`);
    sync = body.at(-1)?.sync ?? sync;
    return body;
  };
  await hear();

  return {
    id,
    member,
    call,
    /** The body alone, for requests that cannot fail. */
    get: async (path: string, accept?: string) => (await call('GET', path, undefined, accept)).body,
    hear,
    /** Payloads of one kind of event since the last time. */
    heard: async (type: WsEventType) =>
      (await hear()).filter(event => event.type === type).map(event => event.payload),
  };
};
