const MODULE_END = /,(\d+),\[([\d,]*)\](?:,[^)\n]*)?\);?$/gm;

/** The numbers of a file's modules, and of those that they require. */
const modulesOf = ({source}) => {
  const ends = [...source.matchAll(MODULE_END)];
  return {
    own: new Set(ends.map(([, id]) => id)),
    required: ends.flatMap(([, , ids]) => ids.split(',')),
  };
};

/**
 * What several parts of the browser version share, the bundler puts into one file and loads it
 * before the first screen, although the start needs nothing of it. Here that file leaves the page;
 * the loader (src/core/start/loadParts.web.ts) is told its address and which parts need it, and
 * fetches it with the first of them.
 */
const sharedPartLater = bundle => {
  const scripts = bundle.artifacts?.filter(({type}) => type === 'js') ?? [];
  const shared = scripts.find(({filename}) => /\/__common-\w+\.js$/.test(filename));
  if (!shared) {
    return bundle;
  }
  shared.metadata.isAsync = true;
  for (const {metadata} of scripts) {
    metadata.requires = metadata.requires?.filter(filename => filename !== shared.filename);
  }
  const {own} = modulesOf(shared);
  const neededBy = scripts
    .filter(script => script !== shared && modulesOf(script).required.some(id => own.has(id)))
    .map(({filename}) => `/${filename}`);
  const runtime = scripts.find(({filename}) => /__expo-metro-runtime-\w+\.js$/.test(filename));
  const sharedPart = JSON.stringify({address: `/${shared.filename}`, neededBy});
  runtime.source = `globalThis.sharedPart=${sharedPart};${runtime.source}`;
  return bundle;
};

exports.withSharedPartLater = config => {
  const serialize = config.serializer.customSerializer;
  config.serializer.customSerializer = Object.assign(
    async (...input) => sharedPartLater(await serialize(...input)),
    serialize,
  );
  return config;
};
