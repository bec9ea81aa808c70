/**
 * Checks which hosts the defaults settle on, by loading `clientDefaults` anew for each row.
 */
const API = 'https://api.orvel.test';

/** The hosts of a development build with these settings, whose script came from that address. */
const hostsWith = (settings: object, scriptURL: string) => {
  // The hosts are worked out while the module is evaluated, so the registry is emptied first and
  // both replacements stand before the `require`.
  jest.resetModules();
  require('react-native').NativeModules.SourceCode.getConstants = () => ({scriptURL});
  jest.doMock('./buildSettings', () => ({
    buildSettings: {...jest.requireActual('./buildSettings').buildSettings, ...settings},
  }));
  const {host, endpoints} = require('./clientDefaults').clientDefaults;
  return [host, endpoints['web-host']];
};

// Only the script's host name counts: port 8082 gives way to 8787.
test.each([
  {on: 'an emulator', script: 'http://10.0.2.2:8081/index.bundle', host: 'http://10.0.2.2:8787'},
  {on: 'an iPhone', script: 'http://192.168.1.7:8082/a.bundle', host: 'http://192.168.1.7:8787'},
  {on: 'a script of its own', script: 'file:///main.jsbundle', host: 'http://localhost:8787'},
  {on: 'an API host', script: 'http://localhost:8081/', settings: {apiHost: API}, host: API},
])('with $on the server and its site are at $host', ({script, settings = {}, host}) => {
  expect(hostsWith(settings, script)).toEqual([host, host]);
});
