import {existsSync} from 'node:fs';
import type {ExpoConfig} from 'expo/config';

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

/** A Firebase file that the build machine has; without it Firebase stays off. */
const given = (path: string | undefined) => (path && existsSync(path) ? path : undefined);
const googleServicesFile = given(process.env.GOOGLE_SERVICES_JSON);
const googleServicesPlist = given(process.env.GOOGLE_SERVICE_INFO_PLIST);

/** Where the parts of the iPhone application that run without its script find what it shares. */
const appGroup = process.env.EXPO_PUBLIC_IOS_APP_GROUP;

/** What phones need to come back from the sign-in pages; without its keys a provider stays off. */
const signInPlugins = (): NonNullable<ExpoConfig['plugins']> => {
  const googleClientId = process.env.EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID;
  const facebookAppId = process.env.EXPO_PUBLIC_FACEBOOK_APP_ID;
  return [
    ...(googleClientId
      ? [
          [
            '@react-native-google-signin/google-signin',
            {iosUrlScheme: googleClientId.split('.').reverse().join('.')},
          ] as [string, object],
        ]
      : []),
    ...(facebookAppId
      ? [
          [
            'react-native-fbsdk-next',
            {
              appID: facebookAppId,
              clientToken: process.env.FACEBOOK_CLIENT_TOKEN,
              displayName: 'Orvel',
              scheme: `fb${facebookAppId}`,
              isAutoInitEnabled: false,
              autoLogAppEventsEnabled: false,
              advertiserIDCollectionEnabled: false,
              iosUserTrackingPermission: false,
            },
          ] as [string, object],
        ]
      : []),
  ];
};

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
    bundleIdentifier: 'test.orvel.app',
    usesAppleSignIn: true,
    googleServicesFile: googleServicesPlist,
    ...(appGroup && {
      infoPlist: {OrvelAppGroup: appGroup},
      entitlements: {'com.apple.security.application-groups': [appGroup]},
    }),
  },
  android: {
    package: 'test.orvel.app',
    googleServicesFile,
    adaptiveIcon: {
      foregroundImage: './assets/launcher/adaptive-icon.png',
      monochromeImage: './assets/launcher/adaptive-icon.png',
      backgroundColor: '#DB2870',
    },
  },
  plugins: [
    './plugins/withRootComponentName',
    ...signInPlugins(),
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
  experiments: {reactCompiler: true},
};

export default config;
