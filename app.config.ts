import type {ExpoConfig} from 'expo/config';
import {phoneSettings} from './plugins/phoneSettings';

const fontFile = (name: string) => `./node_modules/@expo-google-fonts/${name}.ttf`;
const poppins = [
  {path: fontFile('poppins/200ExtraLight/Poppins_200ExtraLight'), weight: 200},
  {path: fontFile('poppins/400Regular/Poppins_400Regular'), weight: 400},
  {path: fontFile('poppins/500Medium/Poppins_500Medium'), weight: 500},
  {path: fontFile('poppins/600SemiBold/Poppins_600SemiBold'), weight: 600},
  {path: fontFile('poppins/700Bold/Poppins_700Bold'), weight: 700},
];
const playfair = [
  {path: fontFile('playfair-display/500Medium/PlayfairDisplay_500Medium'), weight: 500},
  {path: fontFile('playfair-display/700Bold/PlayfairDisplay_700Bold'), weight: 700},
];

type Plugins = NonNullable<ExpoConfig['plugins']>;

const settings = phoneSettings();
const {appleTeamId, attributionHost, facebook, firebaseFile, googleClientId, siteHosts} = settings;
/** Where the parts of the iPhone application that run without its script find what it shares. */
const appGroup = appleTeamId && settings.appGroup;

const FIREBASE_PODS = {
  '@react-native-firebase/app': 'RNFBApp',
  '@react-native-firebase/analytics': 'RNFBAnalytics',
  '@react-native-firebase/crashlytics': 'RNFBCrashlytics',
  '@react-native-firebase/messaging': 'RNFBMessaging',
  '@react-native-firebase/remote-config': 'RNFBRemoteConfig',
};

/** Libraries that break the build, crash or call home when they have no keys. */
const unlinked = (platform: 'android' | 'ios') => [
  ...(firebaseFile[platform] ? [] : Object.keys(FIREBASE_PODS)),
  ...(googleClientId[platform] ? [] : ['@react-native-google-signin/google-signin']),
  ...(facebook ? [] : ['react-native-fbsdk-next']),
  // An iPhone shows its pushes by itself, and a third listener would contend for their taps.
  ...(platform === 'ios' ? ['react-native-notify-kit'] : []),
  ...(platform === 'ios' && !appGroup ? ['expo-widgets'] : []),
];

const iosBuild = {
  // Built with Xcode 27, an application without scenes ends at its launch.
  enableSceneSupport: true,
  // Google's Swift pods need modules.
  ...((firebaseFile.ios || googleClientId.ios) && {useFrameworks: 'static'}),
  // Firebase's wrappers include React's headers, which no framework may.
  ...(firebaseFile.ios && {forceStaticLinking: Object.values(FIREBASE_PODS)}),
};

/** The plugins of outside services; each comes with its keys. */
const servicePlugins = () => {
  const plugins: Plugins = ['./plugins/withFirebase'];
  if (googleClientId.ios) {
    const iosUrlScheme = googleClientId.ios.split('.').reverse().join('.');
    plugins.push(['@react-native-google-signin/google-signin', {iosUrlScheme}]);
  }
  if (facebook) {
    plugins.push([
      'react-native-fbsdk-next',
      {
        ...facebook,
        displayName: 'Orvel',
        scheme: `fb${facebook.appID}`,
        isAutoInitEnabled: false,
        autoLogAppEventsEnabled: false,
        advertiserIDCollectionEnabled: false,
        iosUserTrackingPermission: false,
      },
    ]);
  }
  if (settings.hasAttribution) {
    plugins.push('react-native-appsflyer', './plugins/withLatestIntent');
  }
  if (appGroup) {
    // The widget that draws live activities.
    const bundleIdentifier = `${settings.applicationId}.widgets`;
    plugins.push([
      'expo-widgets',
      {bundleIdentifier, groupIdentifier: appGroup, enablePushNotifications: true},
    ]);
  }
  return plugins;
};

const linkFilter = (host: string, paths: {path?: string; pathPrefix?: string}[]) => ({
  action: 'VIEW',
  autoVerify: true,
  category: ['BROWSABLE', 'DEFAULT'],
  data: paths.map(path => ({scheme: 'https', host, ...path})),
});

/**
 * Links of mails and to profiles lead to the site's root. Its other pages, such as the terms, stay
 * with the browser.
 */
const linkFilters = [
  ...siteHosts.map(host => linkFilter(host, [{path: '/'}, {pathPrefix: '/app'}])),
  ...(attributionHost ? [linkFilter(attributionHost, [{}])] : []),
];
const linkHosts = [...siteHosts, ...(attributionHost ? [attributionHost] : [])];

const config: ExpoConfig = {
  name: 'Orvel',
  slug: 'orvel',
  scheme: 'orvel',
  version: '1.0.0',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './assets/launcher/icon.png',
  web: {bundler: 'metro', output: 'single', favicon: './public/favicon.png'},
  ios: {
    bundleIdentifier: settings.applicationId,
    appleTeamId,
    usesAppleSignIn: Boolean(appleTeamId),
    associatedDomains: linkHosts.length ? linkHosts.map(host => `applinks:${host}`) : undefined,
    googleServicesFile: firebaseFile.ios,
    ...(appGroup && {
      infoPlist: {OrvelAppGroup: appGroup},
      entitlements: {'com.apple.security.application-groups': [appGroup]},
    }),
  },
  android: {
    package: settings.applicationId,
    googleServicesFile: firebaseFile.android,
    blockedPermissions: [
      // The tray's library brings it for reminders, of which Orvel has none.
      'android.permission.SCHEDULE_EXACT_ALARM',
      // Expo's template brings it for the developers' overlays; development builds keep it.
      'android.permission.SYSTEM_ALERT_WINDOW',
    ],
    intentFilters: linkFilters,
    adaptiveIcon: {
      foregroundImage: './assets/launcher/adaptive-icon.png',
      monochromeImage: './assets/launcher/adaptive-icon.png',
      backgroundColor: '#DB2870',
    },
  },
  // They change the projects from last to first.
  plugins: [
    './plugins/withEntitlementsOfTeam',
    './plugins/withRootComponentName',
    './plugins/withFreshScript',
    './plugins/withoutStoredValuesInBackups',
    // Before Firebase's, which finds its place by the lines that the scenes take away.
    ['expo-build-properties', {ios: iosBuild}],
    ['./plugins/withUnlinked', {android: unlinked('android'), ios: unlinked('ios')}],
    ...servicePlugins(),
    'expo-iap',
    'expo-notifications',
    [
      'react-native-notify-kit',
      {
        android: {
          icons: [
            {
              name: 'ic_stat_notify',
              path: './assets/launcher/notification-icon.png',
              type: 'small',
            },
          ],
        },
      },
    ],
    [
      'expo-splash-screen',
      {image: './assets/launcher/splash.png', imageWidth: 157, backgroundColor: '#FFFFFF'},
    ],
    [
      'expo-tracking-transparency',
      {
        userTrackingPermission:
          'With your permission we measure which campaigns bring members to Orvel.',
      },
    ],
    [
      'expo-camera',
      {
        cameraPermission: 'Take photos for your profile and your chats.',
        microphonePermission: 'Record the sound of your videos.',
      },
    ],
    ['expo-image-picker', {photosPermission: 'Choose photos for your profile and your chats.'}],
    [
      'expo-location',
      {
        locationWhenInUsePermission: 'Your location lets us show you people nearby.',
        locationAlwaysAndWhenInUsePermission: false,
        locationAlwaysPermission: false,
        motionUsagePermission: false,
      },
    ],
    [
      'expo-font',
      {
        ios: {fonts: [...poppins, ...playfair].map(({path}) => path)},
        android: {
          fonts: [
            {fontFamily: 'poppins', fontDefinitions: poppins},
            {fontFamily: 'Playfair Display', fontDefinitions: playfair},
          ],
        },
      },
    ],
  ],
  // Tells scripts/phone.mjs whether the stand-in server is needed.
  extra: {hasApiHost: Boolean(settings.apiHost)},
  experiments: {reactCompiler: true},
};

export default config;
