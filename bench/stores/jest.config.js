const {projects} = require('../../jest.config');

/** The stores as their tests run them. */
module.exports = {
  ...projects.find(({displayName}) => displayName === 'stores'),
  rootDir: '../..',
  roots: ['<rootDir>/bench/stores'],
  testMatch: ['**/measure.ts', '**/measureChannel.ts', '**/measureLists.ts'],
};
