import AsyncStorage from '@react-native-async-storage/async-storage';
import {configure, render, screen, waitFor} from '@testing-library/react-native';
import {Component, type PropsWithChildren} from 'react';
import {Platform, View} from 'react-native';
import {type StandIn, startServer} from '../../server/startServer';
import {linkLibraries, sockets, startProcess} from './nativeEdge';
import {loadApplication, makePhone, press, type} from './phone';
import {stops} from './stops';
import {visitDeveloperTools} from './visitDeveloperTools';

/** Loading the whole application takes long on a busy machine that has not compiled it yet. */
const PATIENCE = 90_000;
jest.setTimeout(5 * PATIENCE);
configure({asyncUtilTimeout: PATIENCE});

// On a phone no network stands between the parts: one that fails to load is a fault, and is shown.
jest.mock('@/core/loadPatiently', () => {
  const load = (part: () => Promise<unknown>) => part().catch(console.error);
  return {...jest.requireActual('@/core/loadPatiently'), loadPatiently: load, loadUntilThere: load};
});

/** Without it a failure while drawing leaves nothing but an empty screen. */
class ShowFailure extends Component<PropsWithChildren, {failure?: Error}> {
  override state: {failure?: Error} = {};
  static getDerivedStateFromError = (failure: Error) => ({failure});
  override render = () =>
    this.state.failure ? (
      <View accessibilityLabel={String(this.state.failure)} />
    ) : (
      this.props.children
    );
}

/** What app.config.ts leaves out of this phone's build with the present settings. */
const unlinkedLibraries = (): string[] => {
  const {plugins} = require('../../app.config').default;
  return plugins.find(([name]: [string]) => name === './plugins/withUnlinked')[1][Platform.OS];
};

type Walk = {
  /** Gives the settings of the build. */
  prepare: (server: StandIn) => Record<string, string>;
  /** The buttons of outside accounts that the start screen must have, and no others. */
  providers: string[];
};

/** The whole application with its phone files: Anna signs in and goes from stop to stop. */
export const walk = ({prepare, providers}: Walk) => {
  let server: StandIn;
  let loadedUnlinked: string[];
  const endProcess = startProcess();

  // The application catches most of its failures and logs them.
  const logged = jest.spyOn(console, 'error');

  beforeAll(async () => {
    server = await startServer();
    Object.assign(process.env, prepare(server));
    loadedUnlinked = linkLibraries(unlinkedLibraries());
    const Application = loadApplication();
    render(<Application />, {wrapper: ShowFailure});
    // The application works on by itself between the steps, as it does on a phone.
    Object.assign(globalThis, {IS_REACT_ACT_ENVIRONMENT: false});
  });
  afterEach(() => {
    expect(loadedUnlinked).toEqual([]);
    expect(logged.mock.calls.splice(0)).toEqual([]);
  });
  afterAll(async () => {
    screen.unmount();
    await server.close();
    endProcess();
  });

  /** After a step that failed Anna is somewhere else; the others would only wait in vain. */
  let failed: string | undefined;
  const step = (name: string, take: () => Promise<unknown>) =>
    test(name, async () => {
      if (failed) {
        throw new Error(`Not reached: "${failed}" has failed`);
      }
      failed = name;
      await take();
      failed = undefined;
    });

  step('the start screen offers the accounts that can work', async () => {
    await screen.findByRole('button', {name: 'Join with Email'});
    const offered = ['Apple', 'Google', 'Facebook'].filter(name =>
      screen.queryByRole('button', {name: RegExp(name)}),
    );
    expect(offered).toEqual(providers);
  });

  step('the developer tools', () => visitDeveloperTools(makePhone(server)));

  step('Anna signs in', async () => {
    // She has seen premium at its full price; it would open over some stop.
    await AsyncStorage.setItem('9.offers.buy-premium-full-displayed', 'true');
    await AsyncStorage.setItem('9.rating.review-button-pressed', 'true');
    await press('Join with Email');
    await type('Email', 'anna@orvel.test');
    await type('Password', 'orvel-local');
    await press('Continue');
    await screen.findByTestId('feed-screen-tab');
  });

  step('the realtime channel opens', () =>
    waitFor(() => expect(sockets.map(socket => socket.readyState)).toContain(WebSocket.OPEN)),
  );

  for (const [name, visit] of Object.entries(stops)) {
    step(name, () => visit(makePhone(server)));
  }
};
