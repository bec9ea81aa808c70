const {createHash} = require('node:crypto');

/** The parts that somebody waits for who wants to press the first button. */
const START_PARTS = /\/(startApplication|Screens)-\w+\.js$/;

/** So much of an address, the end of its hash, tells the parts apart. */
const ADDRESS_END = 13;

const MODULE_START = /^(?=__d\()/m;
/** Its number, then what it imports: a list, or a record with the `paths` of what it loads later. */
const MODULE_END = /\},(\d+),(\[[\d,nul]*\]|\{"0":.*\})\);?$/m;

const modulesOf = ({source, filename}) =>
  source
    .split(MODULE_START)
    .filter(text => text.startsWith('__d('))
    .map(text => {
      const [, id, list] = text.match(MODULE_END) ?? [];
      if (!id) {
        throw new Error(`A module of ${filename} has a form that is not known here`);
      }
      const {paths = {}, ...imports} = JSON.parse(list);
      const required = Object.values(imports).filter(each => each !== null && !(each in paths));
      return {id, text, paths, required: required.map(String)};
    });

/** The modules and all that they require. */
const reachedFrom = (ids, modules) => {
  const reached = new Set(ids);
  for (const id of reached) {
    modules.get(id)?.required.forEach(next => reached.add(next));
  }
  return reached;
};

/** The modules that `import()` asks for, by the address of their part. */
const entriesOf = modules => {
  const entries = new Map();
  for (const [id, address] of [...modules.values()].flatMap(({paths}) => Object.entries(paths))) {
    entries.set(address, [...(entries.get(address) ?? []), id]);
  }
  return entries;
};

const hashOf = source => createHash('md5').update(source).digest('hex');

const fileWith = (modules, name, common) => {
  const source = modules.map(({text}) => text).join('\n');
  const filename = common.filename.replace(/__common-\w+/, `${name}-${hashOf(source)}`);
  return {...common, filename, source, metadata: {...common.metadata, isAsync: true}};
};

/** Browsers keep a script for good, so its name changes with it. Gives the old and the new one. */
const rewrite = (script, name, source) => {
  const oldName = script.filename;
  script.source = source;
  script.filename = oldName.replace(/[^/]+$/, `${name}-${hashOf(source)}.js`);
  return [oldName, script.filename];
};

/**
 * React's renderer is half of the first script. In a file of its own the browser reads it in the
 * background, while the other half already runs as far as it can without it.
 */
const rendererLast = (entry, modules) => {
  const [start, mainId] = entry.source.match(/^__r\((\d+)\);$/m);
  const own = modulesOf({...entry, source: entry.source.replace(start, '')});
  const renderer = own.find(({text}) => text.includes('react-dom-client.production.js'));
  // A later part that the build leaves empty has no address, and may lie in a shared file.
  const canRunEarly = id =>
    own.some(module => module.id === id) && !reachedFrom([id], modules).has(renderer.id);
  const early = modules.get(mainId).required.filter(canRunEarly);
  const others = own.filter(module => module !== renderer);
  // A function in brackets is compiled while it is read, and not when it is called.
  const compiledAtOnce = renderer.text.replace('__d(', '__d((').replace(MODULE_END, '}),$1,$2);');
  return {
    first: [...others.map(({text}) => text), ...early.map(id => `__r(${id});`)].join('\n'),
    second: [compiledAtOnce, start].join('\n'),
  };
};

/**
 * What several parts of the browser version share, the bundler puts into one file and loads it
 * before the first picture. Here that file leaves the page and is cut in two: what the start needs,
 * and the much larger rest. The loader (src/core/start/loadParts.web.ts) is told which parts need
 * which.
 */
const sharedPartsLater = bundle => {
  const scripts = bundle.artifacts?.filter(({type}) => type === 'js') ?? [];
  const common = scripts.find(({filename}) => /\/__common-\w+\.js$/.test(filename));
  if (!common) {
    return bundle;
  }
  const modules = new Map(scripts.flatMap(modulesOf).map(module => [module.id, module]));
  const parts = [...entriesOf(modules)].map(([address, ids]) => ({
    address,
    needs: reachedFrom(ids, modules),
  }));
  const startParts = parts.filter(({address}) => START_PARTS.test(address));
  const isForStart = ({id}) => startParts.some(({needs}) => needs.has(id));
  const shared = modulesOf(common);
  const forStart = shared.filter(isForStart);
  const forLater = shared.filter(module => !isForStart(module));
  const files = [fileWith(forStart, '__start', common), fileWith(forLater, '__later', common)];

  // The rest stands on what the start needs, so a part takes none, the first or both.
  const levelOf = ({needs}) =>
    [forStart, forLater].findLastIndex(group => group.some(({id}) => needs.has(id))) + 1;
  const sharedParts = {
    addresses: files.map(({filename}) => `/${filename}`),
    // It stands in the first script, so it is short: most parts take both, and are left out.
    levels: Object.fromEntries(
      parts
        .map(part => [part.address.slice(-ADDRESS_END), levelOf(part)])
        .filter(([, level]) => level < files.length),
    ),
  };
  const runtime = scripts.find(({filename}) => /__expo-metro-runtime-\w+\.js$/.test(filename));
  const entry = scripts.find(each => ![runtime, common].includes(each) && !each.metadata.isAsync);
  const {first, second} = rendererLast(entry, modules);
  const table = `globalThis.sharedParts=${JSON.stringify(sharedParts)};`;
  const renamed = new Map([
    rewrite(runtime, '__first', [table, runtime.source, first].join('\n')),
    rewrite(entry, '__renderer', second),
  ]);
  for (const {metadata} of [...scripts, ...files]) {
    metadata.requires = metadata.requires
      ?.filter(filename => filename !== common.filename)
      .map(filename => renamed.get(filename) ?? filename);
  }
  bundle.artifacts = [...bundle.artifacts.filter(each => each !== common), ...files];
  return bundle;
};

exports.withSharedPartsLater = config => {
  const serialize = config.serializer.customSerializer;
  config.serializer.customSerializer = Object.assign(
    async (...input) => sharedPartsLater(await serialize(...input)),
    serialize,
  );
  return config;
};
