const expo = require('jest-expo/jest-preset');

const shared = {
  moduleNameMapper: {'^@/(.*)$': '<rootDir>/src/$1'},
  testPathIgnorePatterns: ['/node_modules/', '/dist/', '/e2e/', '/android/', '/ios/'],
};

const SCRIPTS = '\\.[jt]sx?$';
const [transformer, options] = expo.transform[SCRIPTS];
const scriptsWith = caller => [
  transformer,
  {
    ...options,
    caller: {...options.caller, ...caller},
    plugins: [require.resolve('./test/importAsRequire')],
  },
];
/** As in a build, the React Compiler gets our own code; the first pattern that fits counts. */
const OWN_SCRIPTS = '^(?!.*(node_modules|\\.test\\.)).*\\.tsx?$';
const transform = {
  [OWN_SCRIPTS]: scriptsWith({supportsReactCompiler: true}),
  ...expo.transform,
  [SCRIPTS]: scriptsWith(),
};

const application = {
  ...shared,
  preset: 'jest-expo',
  transform,
  resolver: 'react-native-worklets/jest/resolver',
  roots: ['<rootDir>/src'],
  setupFilesAfterEnv: ['<rootDir>/test/setUp.ts'],
};

const babel = ['babel-jest', {presets: ['babel-preset-expo']}];
/** Libraries of the stand-in server that come as modern modules only. */
const SERVER_MODULES = 'typebox|@fastify/type-provider-typebox|@dicebear';

/** The application together with the stand-in server. */
const withServer = {
  ...application,
  // Real requests: the application's own client speaks through the phone.
  moduleNameMapper: {
    '^@/platform/formFile$': '<rootDir>/test/formFile.ts',
    '^axios$': 'axios/dist/node/axios.cjs',
    ...shared.moduleNameMapper,
  },
  transform: {...transform, '\\.mjs$': babel},
  transformIgnorePatterns: expo.transformIgnorePatterns.map(pattern =>
    pattern.replace('(?!(', `(?!(${SERVER_MODULES}|`),
  ),
};

/** The whole application as one phone runs it; see test/phones/stops.ts. */
const phone = platform => {
  const [, compiling] = transform[SCRIPTS];
  return {
    ...withServer,
    displayName: platform,
    preset: `jest-expo/${platform}`,
    transform: {
      ...withServer.transform,
      [SCRIPTS]: [transformer, {...compiling, caller: {...compiling.caller, platform}}],
    },
    roots: ['<rootDir>/test/phones'],
    testMatch: ['**/*.walk.ts', `**/*.walk.${platform}.tsx`],
    setupFiles: ['<rootDir>/test/phones/setUp.ts'],
  };
};

/** @type {import('jest').Config} */
module.exports = {
  // Longer than `until` waits, so that a failure names what has not come true.
  testTimeout: 30_000,
  projects: [
    {
      ...application,
      displayName: 'application',
      testPathIgnorePatterns: [...shared.testPathIgnorePatterns, '\\.server\\.test\\.ts$'],
    },
    {...withServer, displayName: 'stores', testMatch: ['**/*.server.test.ts']},
    phone('ios'),
    phone('android'),
    {
      ...shared,
      displayName: 'server',
      testEnvironment: 'node',
      roots: ['<rootDir>/server'],
      transform: {'\\.m?[jt]sx?$': babel},
      transformIgnorePatterns: [`/node_modules/(?!(${SERVER_MODULES})/)`],
    },
  ],
};
