/*
 * Joins email and password with a colon, then encodes them as Base64.
 */
import {toBase64} from '@/core/base64';

export const basicAuthorizationOf = (email: string, password: string) =>
  `Basic ${toBase64(`${email}:${password}`)}`;
