/** Opens a web socket whose handshake carries these headers. */
export type OpenSocket = (url: string, headers: Record<string, string>) => WebSocket;
