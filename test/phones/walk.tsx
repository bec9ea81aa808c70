import {configure, render, screen} from '@testing-library/react-native';
import {Platform} from 'react-native';
import {type StandIn, startServer} from '../../server/startServer';
import {linkLibraries} from './nativeEdge';
import {loadApplication, makePhone, press, type} from './phone';
import {stops} from './stops';

/** Loading the whole application takes long on a busy machine. */
const PATIENCE = 60_000;
jest.setTimeout(5 * PATIENCE);
configure({asyncUtilTimeout: PATIENCE});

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

  beforeAll(async () => {
    server = await startServer();
    Object.assign(process.env, prepare(server));
    loadedUnlinked = linkLibraries(unlinkedLibraries());
    const Application = loadApplication();
    render(<Application />);
  });
  afterEach(() => expect(loadedUnlinked).toEqual([]));
  afterAll(async () => {
    screen.unmount();
    await server.close();
  });

  test('the start screen offers the accounts that can work', async () => {
    await screen.findByRole('button', {name: 'Join with Email'});
    const offered = ['Apple', 'Google', 'Facebook'].filter(name =>
      screen.queryByRole('button', {name: RegExp(name)}),
    );
    expect(offered).toEqual(providers);
  });

  test('Anna signs in', async () => {
    await press('Join with Email');
    await type('Email', 'anna@orvel.test');
    await type('Password', 'orvel-local');
    await press('Continue');
    await screen.findByTestId('feed-screen-tab');
  });

  test.each(Object.entries(stops))('%s', async (_name, visit) => {
    await visit(makePhone(server));
  });
};
