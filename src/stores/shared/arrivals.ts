/**
 * New entries of a list, while their members are being fetched. One that is withdrawn meanwhile, as
 * by a block, is never listed.
 */
export const createArrivals = () => {
  const newest = new Map<string, object>();
  return {
    /** Gives nothing for an entry that was withdrawn, or that a newer one has overtaken. */
    follow: async <Entry>(userId: string, entry: Promise<Entry>) => {
      newest.set(userId, entry);
      try {
        const arrived = await entry;
        return newest.has(userId) ? arrived : undefined;
      } finally {
        if (newest.get(userId) === entry) {
          newest.delete(userId);
        }
      }
    },
    withdraw: (userId: string) => newest.delete(userId),
  };
};
