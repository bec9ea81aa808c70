/*
 * Drives the real logger, configuration and stores against a mocked log service and looks at what
 * the service is handed. The tests build on each other: the first starts the shared logger, and
 * the later ones need it running, with the host and the minimum level left by the test before.
 */
import {logService} from '@/platform/logService';
import {context} from '@/stores/context';
import {IdentityModel} from '@/stores/identity/createIdentityModel';
import {prepareContext} from '@/stores/rootContext';
import {staticConfig} from '../config';
import {deviceUuid$} from '../deviceUuid';
import {Flux} from '../flux';
import {guard} from '../guard';
import {Logger} from './Logger';

jest.mock('@/platform/logService', () => ({
  logService: {start: jest.fn(async () => {}), log: jest.fn(), setUser: jest.fn()},
}));
const service = jest.mocked(logService);

/**
 * Taking the calls out of the mock means that each check sees just the records sent since the last
 * one.
 */
const sent = () => service.log.mock.calls.splice(0).map(([level, message]) => [level, message]);

const configure = (minimum: number, host = 'https://stage.test:81/v1') =>
  context.config.actions.set({
    host,
    logger: {'min-log-level': minimum},
    appVersion: '2.0',
    productName: 'Orvel',
    currentDevice: 'Phone',
  });

test('records wait for who and where, and pass by their level', () => {
  prepareContext();
  const logger = Logger.shared();
  // JSON has no functions, so `work` is missing from the payload expected below.
  logger.log({service: 'feed', message: 'before the start', payload: {id: 7, work: () => {}}});
  logger.start();
  configure(1);
  logger.warn({service: 'feed', message: 'before the device is known'});
  expect(sent()).toEqual([]);

  Flux.shared().get(IdentityModel).store.setState({id: '5'});
  deviceUuid$.next('device-1');
  // Reads the call without removing it, because `sent()` below still has to find it. Of the host,
  // the port stays while scheme and path go.
  expect(service.log.mock.calls[0]).toEqual([
    'debug',
    'before the start',
    {
      ...{service: 'feed', resource: 'feed', payload: {id: 7}},
      ...{userId: '5', uuid: 'device-1', appVersion: '2.0', apiHost: 'stage.test:81'},
      ...{product: 'Orvel', hostname: 'Orvel', device: 'Phone', os: 'ios', platform: 'ios'},
      ...{connectionType: 'unknown', connectionEffectiveType: 'unknown'},
    },
  ]);
  expect(sent()).toEqual([
    ['debug', 'before the start'],
    ['warn', 'before the device is known'],
  ]);

  // Info counts 2: it is held at a minimum of 3 and follows once the minimum is 2.
  configure(3);
  logger.info({service: 'feed', message: 'too low'});
  logger.error({service: 'feed', message: 'high enough'});
  expect(sent()).toEqual([['error', 'high enough']]);
  configure(2);
  expect(sent()).toEqual([['info', 'too low']]);
});

test('what guard catches is logged, also a record that cannot be sent', () => {
  const complain = jest.spyOn(console, 'error').mockImplementation();
  // JSON cannot carry an object that contains itself, so this record fails while it is being sent.
  const circle = {self: {}};
  circle.self = circle;
  Logger.shared().error({service: 'feed', message: 'circle', payload: circle});
  guard('Start of the feed', () => {
    throw new Error('Broken');
  });
  expect(sent()).toEqual([['error', 'Start of the feed']]);
  // One complaint is about the lost circle, the other is the console copy of what `guard` caught.
  expect(complain).toHaveBeenCalledTimes(2);
});

test('the environment follows the server', () => {
  // The configurations set so far shared one host, hence a single start.
  expect(service.start.mock.calls).toEqual([['stage']]);
  configure(1, staticConfig.config.host || 'https://api.test');
  expect(service.start).toHaveBeenCalledTimes(2);
});
