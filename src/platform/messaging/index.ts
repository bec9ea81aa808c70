/*
 * Puts Firebase messaging behind one gate: `call` imports the library only where the service is
 * there, and otherwise gives undefined without running the work. Token requests hand their result
 * or failure to the caller. Listeners are registered through `listen`, which returns at once and
 * logs a failure.
 */
import {logFailure} from '@/core/guard';
import {hasService} from '../hasService';
import type {Messaging, PushMessage} from './types';

export type {PushMessage} from './types';

/**
 * `typeof import` is only a type and loads nothing.
 */
type Library = typeof import('@react-native-firebase/messaging');
type Work<T> = (library: Library, service: ReturnType<Library['getMessaging']>) => T;

const call = async <T>(work: Work<T>) => {
  if (hasService.firebase) {
    const library = await import('@react-native-firebase/messaging');
    return work(library, library.getMessaging());
  }
};

/**
 * What the work returns is not passed on, so a listener stays once it is registered.
 */
const listen = (work: Work<unknown>) => {
  call(work).catch(logFailure('Listening for pushes'));
};

export const messaging: Messaging = {
  getToken: async () =>
    call(async (library, service) => {
      // Off until here (firebase.json); with it the service keeps the token fresh.
      await library.setAutoInitEnabled(service, true);
      return library.getToken(service);
    }),
  cancelToken: async () => call((library, service) => library.deleteToken(service)),
  onToken: listener => listen((library, service) => library.onTokenRefresh(service, listener)),
  onForegroundMessage: listener =>
    listen((library, service) =>
      library.onMessage(service, message => listener(message as PushMessage)),
    ),
  setBackgroundHandler: handler =>
    listen((library, service) =>
      library.setBackgroundMessageHandler(service, message => handler(message as PushMessage)),
    ),
};
