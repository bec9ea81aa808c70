/*
 * Starts the application on Android as a push does, with no window, and follows it until the tap
 * has opened a chat. The state of an earlier visit (session, stored flag, insets) is written first
 * and the window taken away, and only then is the application loaded. The push arrives before
 * anything is rendered.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import {configure, render, screen} from '@testing-library/react-native';
import {AppState, StatusBar} from 'react-native';
import {secureStore} from '@/platform/secureStore';
import {rememberInsets} from '@/platform/systemBars/rememberedInsets';
import {startServer} from '../../server/startServer';
import dummyKeys from './dummyKeys.json';
import {displayed, receiveInBackground, tapPush} from './fakePushes';
import {linkLibraries, startProcess} from './nativeEdge';
import {isOn, loadApplication} from './phone';

const PATIENCE = 90_000;
// Five waits of 90 seconds, 450 in all, fit into the test before Jest stops it.
jest.setTimeout(5 * PATIENCE);
configure({asyncUtilTimeout: PATIENCE});

/** What Android tells a script that it has started without an activity. */
const takeWindowAway = () => {
  Object.assign(require('react-native-safe-area-context'), {initialWindowMetrics: null});
  StatusBar.currentHeight = 0;
  AppState.currentState = 'background';
};

test('a push starts the closed application, and its tap opens screens that clear the bars', async () => {
  const endProcess = startProcess();
  const server = await startServer();
  Object.assign(process.env, dummyKeys, {EXPO_PUBLIC_API_HOST: server.url});
  const setBadge = jest.fn();
  Object.assign(globalThis.expo.modules, {LauncherBadge: {set: setBadge}});
  linkLibraries([]);
  // What Anna's last visit has left on the phone.
  await secureStore.write('session', {
    username: 'user-token',
    password: server.world.sessions.open('9'),
  });
  await AsyncStorage.setItem('9.offers.buy-premium-full-displayed', 'true');
  rememberInsets({top: 30, bottom: 48});
  takeWindowAway();

  try {
    const Application = loadApplication();
    // Lets one turn of the timers pass, so that work queued while loading can run before the push
    // arrives.
    await new Promise(resolve => setTimeout(resolve));
    const push = {title: 'Tom & Ben', text: 'I <3\n<b>you', uri: '/dialogs/7'};
    await receiveInBackground(push);
    // The text is shown as HTML: `<` becomes `&lt;` and the line break `<br>`, while `>` stays.
    // `data` keeps the push unescaped.
    const body = 'I &lt;3<br>&lt;b>you';
    expect(displayed).toMatchObject([
      {title: 'Tom &amp; Ben', body, android: {style: {text: body}}, data: push},
    ]);
    expect(setBadge.mock.calls).toEqual([[0]]);

    tapPush(push);
    AppState.currentState = 'active';
    render(<Application />);
    Object.assign(globalThis, {IS_REACT_ACT_ENVIRONMENT: false});
    await isOn('Chat');
    screen.unmount();
    // Required here, as an import at the top would run before the insets are remembered. With no
    // metrics and a bar height of 0, the 30 and 48 are the remembered ones.
    const {topInset, statusBarHeight, androidBottomInset} = require('@/core/theme/layout');
    expect([topInset, statusBarHeight, androidBottomInset]).toEqual([30, 30, 48]);
  } finally {
    await server.close();
    endProcess();
  }
});
