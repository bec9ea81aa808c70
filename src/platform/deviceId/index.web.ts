const KEY = 'device.id';

/** A browser has no name of its own; this one is made at the first start and stays. */
export const deviceId = async () => {
  const known = localStorage.getItem(KEY);
  const id = known ?? crypto.randomUUID();
  if (!known) {
    localStorage.setItem(KEY, id);
  }
  return id;
};
