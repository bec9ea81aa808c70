import {isBrowser} from '@/platform/isBrowser';

type HeaderSet = Record<string, string>;

export type ApiSetup = {
  productName: string;
  appVersion: string;
  currentDevice: string;
  httpEngine: string;
  /** Base address with its scheme. */
  host: string;
};

const JSON_TYPE = 'application/json';

/** `Token token="…"`, or a provider's name in place of "Token". */
export const authorizationOf = (token: string, system = 'Token') => `${system} token="${token}"`;

/**
 * Where requests go and for whom. Requests read it when they are made, so a change concerns every
 * later request and none that is already under way.
 */
export class ApiConnection {
  /** Base address without a trailing slash; after `init` exactly the configured one. */
  server = '';
  protocol = 'https';
  userAgent = '';
  /** The signed-in member; empty while there is none. */
  userId = '';
  private token = '';

  init({productName, appVersion, currentDevice, httpEngine, host}: ApiSetup) {
    this.server = host;
    this.protocol = host.startsWith('http://') ? 'http' : 'https';
    this.userAgent = `${productName}/${appVersion} (${currentDevice}) ${httpEngine}`;
  }

  /** Host name and port. */
  get host() {
    return this.server.replace(/^\w+:\/\//, '');
  }

  /** Takes "//" and a host; the scheme stays, so that a local server can be named. */
  setBaseHost(reference: string) {
    this.server = `${this.protocol}:${reference}`;
  }

  setCredentials(userId: string, token: string) {
    this.userId = userId;
    this.token = token;
  }

  setToken(token: string) {
    this.token = token;
  }

  setUserId(userId: string) {
    this.userId = userId;
  }

  clearCredentials() {
    this.setCredentials('', '');
  }

  get headers(): HeaderSet {
    return this.authHeaders;
  }

  get authHeaders(): HeaderSet {
    return {
      accept: JSON_TYPE,
      // A browser sends its own and refuses another.
      ...(isBrowser ? {} : {'user-agent': this.userAgent}),
      ...(this.token ? {authorization: authorizationOf(this.token)} : {}),
    };
  }

  get patchHeaders(): HeaderSet {
    return {...this.authHeaders, 'content-type': JSON_TYPE};
  }
}

export const connection = new ApiConnection();
