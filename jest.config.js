const shared = {
  moduleNameMapper: {'^@/(.*)$': '<rootDir>/src/$1'},
  testPathIgnorePatterns: ['/node_modules/', '/dist/', '/e2e/', '/android/', '/ios/'],
};

/** @type {import('jest').Config} */
module.exports = {
  projects: [
    {
      ...shared,
      displayName: 'application',
      preset: 'jest-expo',
      resolver: 'react-native-worklets/jest/resolver',
      roots: ['<rootDir>/src'],
      setupFilesAfterEnv: ['<rootDir>/test/setUp.ts'],
    },
    {
      ...shared,
      displayName: 'server',
      testEnvironment: 'node',
      roots: ['<rootDir>/server'],
      transform: {'\\.m?[jt]sx?$': ['babel-jest', {presets: ['babel-preset-expo']}]},
      transformIgnorePatterns: ['/node_modules/(?!(typebox|@fastify/type-provider-typebox|@dicebear)/)'],
    },
  ],
};
