/** An address in parts, for any scheme. The phone's own URL class knows only those of the web. */
export type Address = {path: string; query: string; fragment: string};

/** The generic syntax of addresses, RFC 3986, appendix B. */
const GENERIC = /^(?:[^:/?#]+:)?(?:\/\/[^/?#]*)?([^?#]*)(?:\?([^#]*))?(?:#(.*))?$/s;

export const parseAddress = (address: string): Address => {
  const [, path = '', query = '', fragment = ''] = address.match(GENERIC) ?? [];
  return {path, query, fragment};
};

/**
 * A member's id as a link names it, or nothing. Links come from anybody, and an id becomes part of
 * the requests that the application makes in the member's name.
 */
export const memberIdFrom = (text: unknown) =>
  typeof text === 'string' && /^\d+$/.test(text) ? text : undefined;
