import {connection} from './ApiConnection';
import * as account from './namespaces/account';
import {benefits} from './namespaces/benefits';
import {credits} from './namespaces/credits';
import {dialogs} from './namespaces/dialogs';
import {location} from './namespaces/location';
import * as product from './namespaces/product';
import {files, user, users} from './namespaces/users';

/**
 * The product's server: its connection and one namespace for each area. A request is named like
 * its path: `api.user(id).tags.get()`.
 */
export const api = Object.assign(connection, {
  ...account,
  ...product,
  benefits,
  credits,
  dialogs,
  files,
  location,
  user,
  users,
});

export {authorizationOf} from './ApiConnection';
export * from './enumerations';
export {
  type ApiError,
  axiosErrorAdapter,
  isAnswerLost,
  isFinalRefusal,
  isOK,
  sendAgainIfLost,
} from './errors';
export type {OnUploadProgress, UploadProgress} from './http';
export * from './records';
export {endLateUpload, lateUploads} from './whileMoving';
