const HOST = /^((?:[a-z][a-z\d+.-]*:)?\/\/(?:[^/?#@]*@)?)([^/?#]+)/i;

/**
 * Spreads media over numbered hosts: the first prefix that the address's host begins with gets the
 * shard's number. An address without a host stays.
 */
export const applyHostShard = (url: string, shard?: number, prefixes?: readonly string[]) => {
  if (!url || shard === undefined || shard === null || !prefixes) {
    return url;
  }
  return url.replace(HOST, (whole, start: string, host: string) => {
    const prefix = prefixes.find(candidate => host.startsWith(candidate));
    return prefix === undefined ? whole : `${start}${prefix}${shard}${host.slice(prefix.length)}`;
  });
};
