/**
 * What several parts of the browser version share, the bundler puts into one file and loads it
 * before the first screen, although the start needs nothing of it. Here that file leaves the page
 * and its address goes to the loader (src/core/start/loadParts.web.ts), which fetches it with the
 * first part that is opened.
 */
const sharedPartLater = bundle => {
  const shared = bundle.artifacts?.find(({filename}) => /\/__common-\w+\.js$/.test(filename));
  if (!shared) {
    return bundle;
  }
  shared.metadata.isAsync = true;
  for (const {metadata} of bundle.artifacts) {
    metadata.requires = metadata.requires?.filter(filename => filename !== shared.filename);
  }
  const runtime = bundle.artifacts.find(({filename}) =>
    /__expo-metro-runtime-\w+\.js$/.test(filename),
  );
  runtime.source = `globalThis.sharedPart="/${shared.filename}";${runtime.source}`;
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
