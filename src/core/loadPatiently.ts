const ATTEMPTS = 5;
const FIRST_PAUSE = 500;

/** For `import()`: a browser fetches modules over the network, which may be away for a moment. */
export const loadPatiently = async <T>(load: () => Promise<T>, attempt = 1): Promise<T> => {
  try {
    return await load();
  } catch (error) {
    if (attempt === ATTEMPTS) {
      throw error;
    }
    await new Promise(resolve => setTimeout(resolve, FIRST_PAUSE * 2 ** attempt));
    return loadPatiently(load, attempt + 1);
  }
};

/** For what nothing can go on without: it is asked for until it is there. */
export const loadUntilThere = <T>(load: () => Promise<T>): Promise<T> =>
  loadPatiently(load).catch(() => loadUntilThere(load));
