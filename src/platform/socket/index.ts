import type {OpenSocket} from './types';

/** The phone's socket takes headers as well; the usual type does not know of them. */
type PhoneSocket = new (
  url: string,
  protocols: undefined,
  options: {headers: Record<string, string>},
) => WebSocket;

export const openSocket: OpenSocket = (url, headers) =>
  new (WebSocket as unknown as PhoneSocket)(url, undefined, {headers});
