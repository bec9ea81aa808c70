/** The browser keeps files under an address, in caches that have names like folders. */
export const removeCacheFolder = async (name: string) => {
  await caches.delete(name);
};
