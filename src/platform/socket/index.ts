import type {OpenSocket} from './types';

/** The phone's socket takes headers as well; the usual type does not know of them. */
const PhoneSocket = WebSocket as unknown as new (
  url: string,
  protocols: undefined,
  options: {headers: Record<string, string>},
) => WebSocket;

export const openSocket: OpenSocket = (url, headers) => new PhoneSocket(url, undefined, {headers});
