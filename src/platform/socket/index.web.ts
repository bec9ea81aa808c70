import {toBase64Url} from '@/core/base64';
import type {OpenSocket} from './types';

/** A browser sends no headers with a socket: the session token travels as a subprotocol. */
export const openSocket: OpenSocket = (url, {authorization = ''}) => {
  const [, token = ''] = authorization.match(/token="(.*)"$/) ?? [];
  return new WebSocket(url, ['orvel', toBase64Url(token)]);
};
