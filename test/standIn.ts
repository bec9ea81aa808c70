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
