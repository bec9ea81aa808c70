/**
 * The bundler splits the browser version at each `import()` and calls this for the part's file. What
 * several parts share lies in two more files, which the first part that needs them brings along.
 */
const loads = new Map<string, Promise<void>>();

/**
 * Written into the page by the build: the shared files, and how many of them a part needs, by the
 * end of its address. One that is not named needs all.
 */
type SharedParts = {addresses: string[]; levels: Record<string, number>};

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

const loadPart = async (address: string) => {
  const {sharedParts} = globalThis as {sharedParts?: SharedParts};
  const level = Object.entries(sharedParts?.levels ?? {}).find(([end]) => address.endsWith(end));
  const shared = sharedParts?.addresses.slice(0, level?.[1]) ?? [];
  // They come side by side and run in order: a module that is asked for before all that it needs
  // is there fails for good, and the next `import()` of it does ask as soon as its file has run.
  const files = [...shared, address];
  files
    .filter(file => !loads.has(file))
    .slice(1)
    .forEach(fetchEarly);
  for (const file of files) {
    await loadScript(file);
  }
};

if (__DEV__) {
  // Its loader comes with fast refresh, which has to be there before React is.
  require('expo');
} else {
  Object.assign(globalThis, {__loadBundleAsync: loadPart});
}
