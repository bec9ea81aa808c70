import {hasService} from '../hasService';
import type {FirebaseAnalytics} from './types';

type Library = typeof import('@react-native-firebase/analytics');
type Service = ReturnType<Library['getAnalytics']>;

/** Does nothing in a build without Firebase; nobody waits for an analytics call. */
const call = async (work: (library: Library, service: Service) => unknown) => {
  try {
    if (hasService.firebase) {
      const library = await import('@react-native-firebase/analytics');
      await work(library, library.getAnalytics());
    }
  } catch {
    // The event is lost.
  }
};

export const firebaseAnalytics: FirebaseAnalytics = {
  setAnalyticsCollectionEnabled: isEnabled =>
    call((library, service) => library.setAnalyticsCollectionEnabled(service, isEnabled)),
  setConsent(consent) {
    call((library, service) => library.setConsent(service, consent));
  },
  logEvent(name, parameters) {
    call((library, service) => library.logEvent(service, name as string, parameters));
  },
  logScreenView(name) {
    call((library, service) =>
      library.logScreenView(service, {screen_name: name, screen_class: name}),
    );
  },
  setUserId(id) {
    call((library, service) => library.setUserId(service, id));
  },
  setUserProperty(name, value) {
    call((library, service) => library.setUserProperty(service, name, value));
  },
};
