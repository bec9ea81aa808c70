/** The network library listens to `navigator.connection` alone, which not every browser keeps up. */
export const onNetworkHint = (listener: () => void) => {
  addEventListener('online', listener);
  addEventListener('offline', listener);
  return () => {
    removeEventListener('online', listener);
    removeEventListener('offline', listener);
  };
};
