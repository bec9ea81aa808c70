import {AppState, NativeModules} from 'react-native';
import {WebSocket} from 'ws';
import {pushLibraries} from './fakePushes';

// What a phone brings and `jest-expo` does not fake. Everything in src/platform runs as it is.

require('react-native-gesture-handler/jestSetup');
jest.mock('react-native-safe-area-context', () => ({
  ...require('react-native-safe-area-context/jest/mock').default,
  initialWindowMetrics: {
    frame: {x: 0, y: 0, width: 390, height: 844},
    insets: {top: 24, right: 0, bottom: 48, left: 0},
  },
}));
jest.mock('@react-native-community/netinfo', () =>
  require('@react-native-community/netinfo/jest/netinfo-mock'),
);

jest.mock('expo-video', () => ({
  VideoView: require('react-native').View,
  useVideoPlayer: () =>
    require('react').useState(() => ({
      play: () => {},
      pause: () => {},
      addListener: () => ({remove: () => {}}),
    }))[0],
}));

jest.mock('expo-device', () => ({...jest.requireActual('expo-device'), isDevice: true}));
jest.mock('expo-camera', () => require('./fakeCamera').fakeCamera);

// Anna allows her location when she is asked, and the phone has none at hand.
jest.mock('expo-location', () => {
  let granted = false;
  return {
    Accuracy: {Balanced: 3, High: 4},
    getForegroundPermissionsAsync: async () => ({granted}),
    requestForegroundPermissionsAsync: async () => {
      granted = true;
      return {granted};
    },
    getLastKnownPositionAsync: async () => null,
    getCurrentPositionAsync: async () => ({coords: {latitude: 34.05, longitude: -118.24}}),
  };
});

// She has refused to be tracked.
jest.mock('expo-tracking-transparency', () => ({
  getTrackingPermissionsAsync: async () => ({status: 'denied'}),
}));

// A store that sells nothing; src/platform/billing has a test of its own.
jest.mock('expo-iap/build/ExpoIapModule', () => ({
  __esModule: true,
  default: {
    initConnection: async () => true,
    endConnection: async () => true,
    fetchProducts: async () => [],
    getAvailableItems: async () => [],
    getPendingTransactionsIOS: async () => [],
  },
}));

AppState.currentState = 'active';

export const sockets: WebSocket[] = [];

class PhoneSocket extends WebSocket {
  constructor(...args: ConstructorParameters<typeof WebSocket>) {
    super(...args);
    sockets.push(this);
    // Node.js throws an error that nobody listens for; a phone only closes the socket.
    this.on('error', () => {});
  }
}
Object.assign(globalThis, {WebSocket: PhoneSocket});

/** The address that a development build has loaded its script from. */
export const loadScriptFrom = (scriptURL: string) => {
  NativeModules.SourceCode.getConstants = () => ({scriptURL});
};

const ON = {asString: () => 'true'};

/** What the outside services were told. */
export const services = {
  analytics: {
    getAnalytics: jest.fn(),
    setAnalyticsCollectionEnabled: jest.fn(),
    setConsent: jest.fn(),
    logEvent: jest.fn(),
    logScreenView: jest.fn(),
    setUserId: jest.fn(),
    setUserProperty: jest.fn(),
  },
  crashlytics: {getCrashlytics: jest.fn(), setUserId: jest.fn(), recordError: jest.fn()},
  remoteConfig: {
    getRemoteConfig: () => ({}),
    fetchAndActivate: jest.fn(),
    getAll: () => ({
      vazevidi__features__facebook_auth_enabled: ON,
      vazevidi__features__facebook_signup_enabled: ON,
    }),
  },
  google: {GoogleSignin: {configure: jest.fn()}},
  attribution: {
    enableTCFDataCollection: jest.fn(),
    onDeepLink: jest.fn(),
    onInstallConversionData: jest.fn(),
    onInstallConversionFailure: jest.fn(),
    setOneLinkCustomDomains: (_domains: string[], done: () => void) => done(),
    initSdk: jest.fn(),
    startSdk: jest.fn(),
    setConsentData: jest.fn(),
    logEvent: jest.fn(),
    setCustomerUserId: jest.fn(),
    getAppsFlyerUID: (answer: (error: null, id: string) => void) => answer(null, 'installation'),
  },
};

const LIBRARIES: Record<string, object> = {
  '@react-native-firebase/analytics': services.analytics,
  '@react-native-firebase/crashlytics': services.crashlytics,
  '@react-native-firebase/remote-config': services.remoteConfig,
  '@react-native-google-signin/google-signin': services.google,
  'react-native-appsflyer': {__esModule: true, default: services.attribution},
  'react-native-fbsdk-next': {Settings: {setAdvertiserTrackingEnabled: jest.fn()}},
};

/** Gives the list of unlinked libraries that were loaded: each would have ended the application. */
export const linkLibraries = (unlinked: string[]) => {
  const loaded: string[] = [];
  for (const [name, library] of Object.entries(LIBRARIES)) {
    jest.doMock(name, () => library);
  }
  for (const [name, make] of Object.entries(pushLibraries)) {
    jest.doMock(name, make);
  }
  for (const name of unlinked) {
    jest.doMock(name, () => {
      loaded.push(name);
      throw new Error(`${name} is not linked`);
    });
  }
  return loaded;
};

/** The application's services run until the phone ends its process. Gives what does that here. */
export const startProcess = () => {
  // No spies: the testing library would take them for fake timers.
  const timers: NodeJS.Timeout[] = [];
  const noted = (start: typeof setTimeout) =>
    new Proxy(start, {
      apply(target, _this, args) {
        const timer = Reflect.apply(target, globalThis, args);
        timers.push(timer);
        return timer;
      },
    });
  Object.assign(globalThis, {
    setTimeout: noted(setTimeout),
    setInterval: noted(setInterval as typeof setTimeout),
  });
  return () => {
    sockets.forEach(socket => socket.removeAllListeners('close').terminate());
    timers.forEach(clearTimeout);
  };
};
