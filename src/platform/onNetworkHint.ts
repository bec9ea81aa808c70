/** Tells of changes that the network library misses; on a phone it misses none. */
export const onNetworkHint = (_listener: () => void) => () => {};
