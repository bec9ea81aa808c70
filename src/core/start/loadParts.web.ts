/**
 * The bundler splits the browser version at each `import()` and calls this for the part's file. What
 * several parts share lies in one more file, which the first of them brings along.
 */
const loads = new Map<string, Promise<void>>();

/** Written into the page by the build. */
type SharedPart = {address: string; neededBy: string[]};

const loadScript = (address: string) => {
  const known = loads.get(address);
  if (known) {
    return known;
  }
  const load = new Promise<void>((resolve, reject) => {
    const script = document.createElement('script');
    script.src = address;
    script.onload = () => resolve();
    script.onerror = () => {
      // The next call tries again: the network may be back.
      loads.delete(address);
      script.remove();
      reject(new Error(`Could not load ${address}`));
    };
    document.head.append(script);
  });
  loads.set(address, load);
  return load;
};

const fetchEarly = (address: string) => {
  const link = document.createElement('link');
  Object.assign(link, {rel: 'preload', as: 'script', href: address});
  document.head.append(link);
};

Object.assign(globalThis, {
  __loadBundleAsync: async (address: string) => {
    const {sharedPart} = globalThis as {sharedPart?: SharedPart};
    const needed = sharedPart?.neededBy.includes(address) && sharedPart.address;
    if (needed) {
      // The part comes last: a module that is asked for before all that it needs is there fails for
      // good, and the next `import()` of it does ask as soon as the part has run.
      fetchEarly(address);
      await loadScript(needed);
    }
    await loadScript(address);
  },
});
