/*
 * Generates native projects with Expo and compares the files that come out with what the settings
 * call for. Two groups generate once in `before` and then only inspect; the group with some keys
 * generates inside its test. They share the folders `android` and `ios`, so each generation
 * replaces the one before, and a check sees the latest. The tests after them need no project: they
 * ask the bundler, `firebase.json` and the installed packages.
 */
import assert from 'node:assert/strict';
import {execFileSync} from 'node:child_process';
import {existsSync} from 'node:fs';
import {createRequire} from 'node:module';
import {after, before, describe, test} from 'node:test';
import {dummyKeys, generate, linked, npx, onlyWith, read, removeProjects} from './generate.mjs';

// What Xcode and Gradle would be given. A native library that comes to the application gets its
// line here: in KEYED_LIBRARIES when it needs keys, and a test of what its plugin must write.

const FIREBASE = ['app', 'analytics', 'crashlytics', 'messaging', 'remote-config'].map(
  name => `@react-native-firebase/${name}`,
);
/**
 * The order counts: `linksOf` compares lists in this order, and the Firebase packages stand first
 * so that a slice can leave them out.
 */
const KEYED_LIBRARIES = [
  ...FIREBASE,
  '@react-native-google-signin/google-signin',
  'react-native-fbsdk-next',
];

/** What the application asks for on iPhones, and nothing else. */
const PERMISSIONS = ['Camera', 'LocationWhenInUse', 'Microphone', 'PhotoLibrary', 'UserTracking'];

const INFO = 'ios/Orvel/Info.plist';
const ENTITLEMENTS = 'ios/Orvel/Orvel.entitlements';
const DELEGATE = 'ios/Orvel/AppDelegate.swift';
const POD_PROPERTIES = 'ios/Podfile.properties.json';
const MANIFEST = 'android/app/src/main/AndroidManifest.xml';
const GRADLE = 'android/app/build.gradle';

/**
 * An ES module has no `require` of its own; this one loads a JSON file out of the `expo` package.
 */
const require = createRequire(import.meta.url);

const holds = (path, ...texts) =>
  texts.forEach(text => assert(read(path).includes(text), `${path} lacks ${text}`));
const lacks = (path, ...texts) =>
  texts.forEach(text => assert(!read(path).includes(text), `${path} holds ${text}`));
/**
 * Gives the first group of each match, in the order of the file. The pattern needs the flag `g`,
 * or `matchAll` throws.
 */
const found = (path, pattern) => [...read(path).matchAll(pattern)].map(([, part]) => part);

const linksOf = (platform, expected) => {
  const packages = linked(platform);
  // Two libraries that need no keys must be there, or an empty listing would pass for "nothing
  // linked".
  assert(packages.includes('expo-camera') && packages.includes('react-native-screens'));
  assert.deepEqual(
    KEYED_LIBRARIES.filter(name => packages.includes(name)),
    expected,
  );
};

const hasOwnPermissionTexts = () => {
  // `NSCameraUsageDescription` gives `Camera`. The names found are sorted, so `PERMISSIONS` has to
  // stay in alphabetical order; a permission too many fails as well as a missing one.
  assert.deepEqual(found(INFO, /<key>NS(\w+)UsageDescription</g).sort(), PERMISSIONS);
  lacks(INFO, 'Allow $(PRODUCT_NAME)');
};

const startsInScene = () => {
  holds(INFO, 'UIApplicationSceneManifest', 'EXExpoAppSceneDelegate');
  holds(DELEGATE, 'ExpoReactNativeFactoryProvider', 'reactNativeFactoryModuleName = "Orvel"');
  lacks(DELEGATE, 'startReactNative');
};

// This also removes projects that the developer had generated. Their stamp goes with them, so the
// next `npm run android` or `npm run ios` makes them anew.
after(removeProjects);

describe('without any setting', () => {
  before(() => generate({}));

  test('no library that needs keys is linked', () => {
    linksOf('android', []);
    linksOf('ios', []);
  });
  test('nothing starts Firebase', () => {
    lacks(DELEGATE, 'Firebase');
    lacks(GRADLE, 'google-services', 'crashlytics');
    lacks(POD_PROPERTIES, 'useFrameworks');
  });
  test('the tray has its libraries, and Android its icon', () => {
    // The pattern also looks for widgets, so the exact lists below show that `expo-widgets` stays
    // out without keys.
    const tray = platform =>
      linked(platform)
        .filter(name => /notif|widgets/.test(name))
        .sort();
    assert.deepEqual(tray('android'), ['expo-notifications', 'react-native-notify-kit']);
    assert.deepEqual(tray('ios'), ['expo-notifications']);
    assert(existsSync('android/app/src/main/res/drawable-xxhdpi/ic_stat_notify.png'));
    lacks(INFO, 'NSSupportsLiveActivities');
  });
  test('Android may bill', () => holds(MANIFEST, 'com.android.vending.BILLING'));
  test('each release makes its script anew, as Gradle does not see the settings in it', () =>
    assert.match(read(GRADLE), /createBundle\.\*JsAndAssets[^]*upToDateWhen \{ false \}/));
  // The mark in the main manifest takes the permission out when manifests are merged. The debug
  // manifest must not carry it, so that development builds keep their overlay.
  test('a release draws nothing over other applications', () => {
    const overlays = /SYSTEM_ALERT_WINDOW" tools:node="remove"/;
    assert.match(read(MANIFEST), overlays);
    assert.doesNotMatch(read('android/app/src/debug/AndroidManifest.xml'), overlays);
  });
  test('what the application and its libraries store stays out of backups and transfers', () => {
    holds(MANIFEST, 'fullBackupContent="@xml/backup_rules"', '"@xml/data_extraction_rules"');
    const rules = name => found(`android/app/src/main/res/xml/${name}.xml`, /<exclude (.+)\/>/g);
    const stored = rules('backup_rules');
    assert.deepEqual(stored, ['domain="database" path="."', 'domain="sharedpref" path="."']);
    // The newer format has one section for cloud backups and one for transfers between devices, so
    // the same two exclusions have to appear twice.
    assert.deepEqual(rules('data_extraction_rules'), [...stored, ...stored]);
  });
  test('the simulator needs no certificate', () => lacks(ENTITLEMENTS, '<key>'));
  test('permissions have texts of their own', hasOwnPermissionTexts);
  test('a development build may speak to the stand-in server', () => {
    assert.match(read(INFO), /NSAllowsLocalNetworking<\/key>\s*<true/);
    holds('android/app/src/debug/AndroidManifest.xml', 'usesCleartextTraffic="true"');
  });
  test('iOS mounts the root component in a scene, as Xcode 27 demands', startsInScene);
  test('Android mounts the root component by its name', () =>
    holds('android/app/src/main/java/test/orvel/app/MainActivity.kt', '= "Orvel"'));
});

describe('with keys', () => {
  before(() => generate(dummyKeys));

  test('every library is linked', () => {
    linksOf('android', KEYED_LIBRARIES);
    linksOf('ios', KEYED_LIBRARIES);
  });
  test('iOS gets Firebase as static pods, and starts it before the script', () => {
    // Ruby reads the Podfile from the top, so the switch has to stand before the first target; the
    // pattern demands that order.
    assert.match(read('ios/Podfile'), /^\$RNFirebaseDisableSPM = true$[^]*^target /m);
    const properties = JSON.parse(read(POD_PROPERTIES));
    assert.equal(properties['ios.useFrameworks'], 'static');
    // The properties are strings, and this one holds a JSON list, which is why it is parsed a
    // second time.
    assert.equal(JSON.parse(properties['ios.forceStaticLinking']).length, FIREBASE.length);
    assert.match(
      read(DELEGATE),
      /import FirebaseCore[^]*FirebaseApp\.configure\(\)[^]*didFinishLaunchingWithOptions: launch/,
    );
    startsInScene();
    // Xcode copies the file into the application only when the project lists it among the
    // resources; lying in the folder is not enough.
    holds('ios/Orvel.xcodeproj/project.pbxproj', 'GoogleService-Info.plist in Resources');
  });
  test('Android gets the Gradle plugins of Firebase, each once and in their order', () => {
    // The comparison is with the whole list, so a plugin applied twice or in the other order
    // fails.
    assert.deepEqual(found(GRADLE, /apply plugin: ['"]com\.google\.(.+)['"]/g), [
      'gms.google-services',
      'firebase.crashlytics',
    ]);
    holds('android/build.gradle', 'gms:google-services', 'firebase-crashlytics-gradle');
    assert(existsSync('android/app/google-services.json'));
  });
  test('the id and the team are those of the settings, and bring the entitlements', () => {
    holds(GRADLE, "applicationId 'test.orvel.keyed'");
    holds('ios/Orvel.xcodeproj/project.pbxproj', 'test.orvel.keyed', 'TEAM000000');
    holds(ENTITLEMENTS, 'com.apple.developer.applesignin', 'group.test.orvel.keyed');
  });
  test('an iPhone may get pushes, and has the widget of live activities', () => {
    holds(ENTITLEMENTS, 'aps-environment');
    assert(linked('ios').includes('expo-widgets'));
    assert.match(read(INFO), /ExpoWidgets_EnablePushNotifications<\/key>\s*<true/);
    holds(INFO, 'NSSupportsLiveActivities');
    holds('ios/ExpoWidgetsTarget/index.swift', 'WidgetLiveActivity()');
    holds('ios/Orvel.xcodeproj/project.pbxproj', 'test.orvel.keyed.widgets');
  });
  test('the sign-in pages lead back, and Facebook does not start by itself', () => {
    holds(INFO, 'com.googleusercontent.apps.1-ios', 'fb1000');
    assert.match(read(INFO), /FacebookAutoLogAppEventsEnabled<\/key>\s*<false/);
    holds(
      MANIFEST,
      'sdk.ApplicationId',
      'sdk.ClientToken',
      'AutoInitEnabled" android:value="false',
    );
  });
  test('web addresses open the application, and the terms stay with the browser', () => {
    const links = found(MANIFEST, /<data android:scheme="https" (android:host.*)\/>/g);
    // `android:host="orvel.test" android:path="/"` becomes `host=orvel.test path=/`. As the list
    // is exact, a further path, such as that of the terms, would fail.
    assert.deepEqual(
      links.map(link => link.replace(/android:|"/g, '')),
      [
        'host=www.orvel.test path=/',
        'host=www.orvel.test pathPrefix=/app',
        'host=orvel.test path=/',
        'host=orvel.test pathPrefix=/app',
        'host=go.orvel.test',
      ],
    );
    assert.equal(found(MANIFEST, /(autoVerify="true")/g).length, 3);
    assert.deepEqual(found(ENTITLEMENTS, /applinks:(.*)</g), [
      'www.orvel.test',
      'orvel.test',
      'go.orvel.test',
    ]);
  });
  test('the attribution service is handed every link', () => {
    holds(DELEGATE, 'AppsFlyerAttribution.shared().handleOpen', 'shared().continue(userActivity');
    holds('ios/Orvel/Orvel-Bridging-Header.h', 'RNAppsFlyer.h');
    holds('android/app/src/main/java/test/orvel/keyed/MainActivity.kt', 'setIntent(intent)');
  });
  test('permissions have texts of their own', hasOwnPermissionTexts);
});

describe('with some keys', () => {
  test('a Firebase file counts for its own platform, and no entitlement comes without a team', () => {
    // Lacks the iOS file of Firebase and the team, while Android keeps its own file. The checks on
    // this project have to come before the second generation below, which replaces it.
    generate({
      ...dummyKeys,
      EXPO_PUBLIC_GOOGLE_SERVICE_INFO_PLIST: '',
      EXPO_PUBLIC_APPLE_TEAM_ID: '',
    });
    linksOf('android', KEYED_LIBRARIES);
    // Without the five Firebase packages, Google sign-in and Facebook are left.
    linksOf('ios', KEYED_LIBRARIES.slice(FIREBASE.length));
    holds(GRADLE, 'crashlytics');
    lacks(DELEGATE, 'Firebase');
    lacks(ENTITLEMENTS, '<key>');

    // The reverse case: iOS has its Firebase file, and Android has none.
    generate({...dummyKeys, EXPO_PUBLIC_GOOGLE_SERVICES_JSON: ''});
    holds(DELEGATE, 'FirebaseApp.configure()');
    lacks(GRADLE, 'google-services', 'crashlytics');
  });

  for (const [name, value] of [
    ['EXPO_PUBLIC_GOOGLE_SERVICES_JSON', 'nowhere.json'],
    ['FACEBOOK_CLIENT_TOKEN', ''],
  ]) {
    // The changed setting comes after the dummy keys and overrides its namesake; the others stay,
    // so the refusal can be traced to this one.
    test(`a wrong ${name} is refused by its name`, () =>
      assert.throws(() => npx(['expo', 'config'], {...dummyKeys, [name]: value}), RegExp(name)));
  }
});

test('a release without an API host is refused by the name of the setting', () =>
  assert.throws(
    () => npx(['expo', 'export', '--platform', 'android', '--output-dir', 'dist/refused']),
    /set EXPO_PUBLIC_API_HOST/,
  ));

test('a build with other settings takes no script from the cache', () => {
  // Each call starts a new process, as a loaded configuration would keep the environment that it
  // first saw.
  const cacheWith = host =>
    execFileSync('node', ['-p', 'require("./metro.config.js").cacheVersion'], {
      env: onlyWith({EXPO_PUBLIC_API_HOST: host}),
      encoding: 'utf8',
    });
  // Equal settings must give an equal version, or a value that changes with each call would pass
  // the second check.
  assert.equal(cacheWith('https://a.test'), cacheWith('https://a.test'));
  assert.notEqual(cacheWith('https://a.test'), cacheWith('https://b.test'));
});

test('Firebase collects nothing before it is told to', () => {
  const {'react-native': switches} = JSON.parse(read('firebase.json'));
  const schema = JSON.parse(read('node_modules/@react-native-firebase/app/firebase-schema.json'));
  const known = Object.keys(schema.properties['react-native'].properties);
  const consents = known.filter(name => name.startsWith('analytics_default_allow_'));
  // The names come from the library's own schema; the count fails when an update adds or drops a
  // consent, so that somebody looks at it.
  assert.equal(consents.length, 4);
  for (const name of [
    'analytics_auto_collection_enabled',
    'messaging_auto_init_enabled',
    ...consents,
  ]) {
    // A misspelt switch would have no effect, so the schema has to know it; one left out of
    // `firebase.json` is `undefined` and fails too.
    assert(known.includes(name) && switches[name] === false, `${name} is not off`);
  }
});

test('native libraries have the versions that Expo was made with', () => {
  // The package registry does not have the patch that Expo names for these yet.
  const behind = {'expo-image-manipulator': '57.0.22', 'expo-location': '57.0.23'};
  // Finds the first part that differs; it must lie behind the fixed parts and be higher. For
  // `~57.0.5` two parts are fixed: 57.0.9 differs at index 2 and fits, 57.1.0 differs at index 1
  // and does not. A range without a sign fixes all three, so only the same version fits.
  const fits = (version, range) => {
    const [has, least] = [version, range].map(text => text.match(/\d+/g).map(Number));
    const fixed = {'^': 1, '~': 2}[range[0]] ?? 3;
    const first = has.findIndex((part, index) => part !== least[index]);
    return first === -1 || (first >= fixed && has[first] > least[first]);
  };
  const {dependencies} = JSON.parse(read('package.json'));
  // Looks only at packages among the application's `dependencies`. An exception in `behind` holds
  // for exactly that version: any other that does not fit is reported again, with its name,
  // version and range.
  const misfits = Object.entries(require('expo/bundledNativeModules.json'))
    .filter(([name]) => name in dependencies)
    .map(([name, range]) => [
      name,
      JSON.parse(read(`node_modules/${name}/package.json`)).version,
      range,
    ])
    .filter(([name, version, range]) => !fits(version, range) && behind[name] !== version);
  assert.deepEqual(misfits, []);
});
