import axios, {type AxiosResponse} from 'axios';
import {connection} from './ApiConnection';
import {askAgainWhileSilent} from './askAgainWhileSilent';
import {type Check, isList, isNoPage, isRecord} from './expectedAnswers';
import {InvalidPath, type Path} from './path';
import {type Query, toQuery} from './query';
import {REQUEST_TIME} from './requestTimes';
import {whileMoving} from './whileMoving';

/** A cache lets a request wait for an equal one that is still open. */
const PAST_THE_CACHE = {'cache-control': 'no-cache'};

export type UploadProgress = {loaded: number; total?: number};
export type OnUploadProgress = (progress: UploadProgress) => void;

type Options = {
  headers?: Record<string, string>;
  query?: Query | string;
  timeout?: number;
  signal?: AbortSignal;
  onUploadProgress?: OnUploadProgress;
  /** Of what kind an answer is; anything else is a failed request, whatever its status. */
  isAnswer?: Check;
};

export type Response<T> = Promise<AxiosResponse<T>>;

const client = axios.create({
  // Bodies are written here: the server also takes bare values, which axios would leave as text.
  transformRequest: body =>
    body === undefined || body instanceof FormData ? body : JSON.stringify(body),
});

const request = async <T>(
  method: string,
  path: Path,
  defaults: Record<string, string>,
  body: unknown,
  {headers, query, isAnswer = isNoPage, ...options}: Options = {},
): Response<T> => {
  if (path instanceof InvalidPath) {
    throw path;
  }
  const text = typeof query === 'object' ? toQuery(query) : query;
  const answer = await client.request<T>({
    method,
    url: `${connection.server}${path}${text ? `?${text}` : ''}`,
    headers: {...defaults, ...headers},
    data: body,
    timeout: REQUEST_TIME,
    ...options,
  });
  if (!isAnswer(answer.data)) {
    throw new Error('Unexpected kind of answer');
  }
  return answer;
};

type Read<T> = (path: Path, options?: Options) => Response<T>;

const read =
  <T>(isAnswer: Check): Read<T> =>
  (path, options) =>
    request<T>('GET', path, connection.authHeaders, undefined, {isAnswer, ...options});

const insistently =
  <T>(get: Read<T>): Read<T> =>
  (path, options) => {
    const {authorization} = connection.authHeaders;
    return askAgainWhileSilent(
      (signal, isRepeat) => {
        const headers = {...options?.headers, ...(isRepeat && PAST_THE_CACHE)};
        return get(path, {...options, headers, signal});
      },
      () => connection.authHeaders.authorization === authorization,
    );
  };

/** Lists are read with methods of their own, which check that it is one. */
type NoList = object & {[Symbol.iterator]?: never};

/** The methods of the server's requests, with the headers that each kind carries. */
export const http = {
  get: <T extends NoList = object>(path: Path, options?: Options) =>
    read<T>(isRecord)(path, options),
  list: <Item>(path: Path, options?: Options) => read<Item[]>(isList)(path, options),
  /** A read that a gate waits for: one lost request does not hold the member up until it times out. */
  getInsistently: <T extends NoList>(path: Path, options?: Options) =>
    insistently(read<T>(isRecord))(path, options),
  listInsistently: <Item>(path: Path, options?: Options) =>
    insistently(read<Item[]>(isList))(path, options),
  post: <T>(path: Path, body?: unknown, options?: Options) =>
    request<T>('POST', path, connection.patchHeaders, body, options),
  put: <T>(path: Path, body?: unknown, options?: Options) =>
    request<T>('PUT', path, connection.patchHeaders, body, options),
  patch: <T>(path: Path, body?: unknown, options?: Options) =>
    request<T>('PATCH', path, connection.patchHeaders, body, options),
  delete: <T>(path: Path, body?: unknown, options?: Options) =>
    request<T>('DELETE', path, connection.patchHeaders, body, options),
  /** A form with a file; it may take as long as it moves. */
  upload: <T>(method: 'POST' | 'PUT', path: Path, form: FormData, options?: Options) =>
    whileMoving(path, options?.onUploadProgress, watch =>
      request<T>(method, path, connection.authHeaders, form, {timeout: 0, ...options, ...watch}),
    ),
};
