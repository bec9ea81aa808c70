import {api} from '@/api';
import {prepareContext} from '@/stores/rootContext';
import {type StandIn, startServer} from '../server/startServer';

/** A server for the tests of one file (`*.server.test.ts`), with the application's client on it. */
export const startStandIn = () => {
  const standIn = {} as {server: StandIn};
  beforeAll(async () => {
    standIn.server = await startServer();
    prepareContext();
    api.init({
      productName: 'Orvel',
      appVersion: '1',
      currentDevice: 'test',
      httpEngine: 'axios',
      host: standIn.server.url,
    });
  });
  afterAll(() => standIn.server.close());
  return standIn;
};

/** Waits for what the application does by itself. */
export const until = async (isSo: () => unknown) => {
  const end = Date.now() + 15_000;
  while (!(await isSo())) {
    if (Date.now() > end) {
      throw new Error(`Has not come true: ${isSo}`);
    }
    await new Promise(resolve => setTimeout(resolve, 10));
  }
};
