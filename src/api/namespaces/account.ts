/*
 * Builds the requests for signing in, device tokens, moderation and notifications. Calling an
 * outer function such as `moderation(id)` only settles whom the request is about; nothing is sent
 * until a method named after an HTTP verb is called. The address and body then go to `http`, which
 * adds the connection's headers, lays those given here over them and rejects an answer of the
 * wrong kind.
 */
import type {WaitListAutoApproveType} from '../enumerations';
import {isAnything, isRecordWith} from '../expectedAnswers';
import {http} from '../http';
import {member, path} from '../path';
import {QUICK_REQUEST_TIME} from '../requestTimes';

type Identity = {id: string; email?: string; token?: string};
type IdentityChange = {email?: string; password?: string};
type PushAddress = {address: string; channel: 'cloudmessages' | 'liveactivitystart'};

/** Sign-in and sign-up. They bring their own authorization. */
export const identity = (authorization: string) => {
  // `http` spreads these over the connection's own headers, so on the reads the key must stay
  // lower-case `authorization`: only then does it replace the connection's and not stand beside
  // it.
  const options = {headers: {authorization}};
  // A record without `id`, or an empty body, fails the two reads; the writes below take plain
  // `options` and check only that no page came.
  const reading = {...options, isAnswer: isRecordWith('id')};
  return {
    get: () => http.get<Identity>('/identity', reading),
    /** Only with a token: a password that is sent twice may count as two tries. */
    getInsistently: () => http.getInsistently<Identity>('/identity', reading),
    put: (body: IdentityChange) => http.put<Identity>('/identity', body, options),
    patch: (body: IdentityChange) => http.patch<Identity>('/identity', body, options),
  };
};

/** An account for a device on which nobody is signed in. */
export const demo = {
  identity: {post: () => http.post<{userId: string; token: string}>('/demo/identity')},
};

export const reminders = () => ({
  password: {
    post: (body: {type: 'password'; email: string}) => http.post('/reminders/password', body),
  },
});

export const electronicmail = {
  /** `address` in Base64. */
  addresses: {
    get: (address: string) =>
      http.get<{valid: boolean}>(path`/electronicmail/addresses/${address}`),
  },
};

/** The server's copy of a device's session token. */
export const objects = {
  token: (device: string) => ({
    get: () => http.get<{token: string | null}>(path`/objects/token/${device}`),
    // `headers` go over the connection's key by key; left undefined, they change nothing.
    patch: (body: {token: string | null}, headers?: Record<string, string>) =>
      http.patch(path`/objects/token/${device}`, body, {headers}),
  }),
};

/** Asked for its "date" header: the server's clock. */
const clock = {get: () => http.get('/null', {timeout: QUICK_REQUEST_TIME, isAnswer: isAnything})};

/**
 * `null` is a reserved word and cannot name a constant, but it can name an export; `index.ts`
 * spreads it into `api.null`.
 */
export {clock as null};

export const moderation = (id: string) => ({
  waitList: {
    declined: {
      count: {
        get: () =>
          http.getInsistently<{count: number}>(
            path`/moderation/${member(id)}/waitlist/declined/count`,
          ),
      },
    },
    auto: {
      approve: {
        put: (type: WaitListAutoApproveType) =>
          http.put(path`/moderation/${member(id)}/waitlist/auto/approve`, type),
      },
    },
  },
});

/**
 * For messages whose whole content is the address: `post` sends no body.
 */
const notice = (address: ReturnType<typeof path>) => ({post: () => http.post(address)});

export const notifications = {
  addresses: (id: string) => ({
    post: (body: PushAddress, headers?: Record<string, string>) =>
      http.post(path`/notifications/addresses/${member(id)}`, body, {headers}),
    delete: (body: PushAddress, headers?: Record<string, string>) =>
      http.delete(path`/notifications/addresses/${member(id)}`, body, {headers}),
  }),
  cloudmessages: {
    badges: (id: string) => ({
      // The count travels as a JSON string: '3' goes out with its quotes, not as the number 3.
      put: (count: string, headers?: Record<string, string>) =>
        http.put(path`/notifications/cloudmessages/badges/${member(id)}`, count, {headers}),
    }),
  },
  confirmation: (kind: 'electronicmail') => ({
    /** 200 alone means confirmed. */
    patch: (token: string) => http.patch(path`/notifications/confirmation/${kind}`, token),
  }),
  safeMode: (id: string, other: string) => ({
    disabled: notice(path`/notifications/safemode/${member(id)}/${member(other)}/disabled`),
  }),
  video: {
    safeMode: (id: string, other: string) =>
      notice(path`/notifications/video/safemode/${member(id)}/${member(other)}`),
  },
  skip: (id: string, other: string) =>
    notice(path`/notifications/skip/${member(id)}/${member(other)}`),
};
