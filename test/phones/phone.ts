import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';
import {AppRegistry, Linking} from 'react-native';
import type {NavigationService} from '@/navigation/NavigationService';
import type {RouteName} from '@/navigation/routes';
import type {StandIn} from '../../server/startServer';

// The application reads its settings while it loads, so nothing of it is imported before the launch.
const navigation = (): typeof import('@/navigation/NavigationService') =>
  require('@/navigation/NavigationService');

type State = {index?: number; routes: readonly {name: string; state?: State}[]};

const shownRoutes = (state?: State): string[] => {
  const route = state?.routes[state.index ?? 0];
  return route ? [route.name, ...shownRoutes(route.state)] : [];
};

/** Waits until the route, or a screen inside it, is the one that shows. */
export const isOn = (route: RouteName) =>
  waitFor(() =>
    expect(shownRoutes(navigation().NavigationService.navigatorRef?.getRootState())).toContain(
      route,
    ),
  );

/** Presses the button of that name, as soon as it is there and can be pressed. */
export const press = async (button: string | {testID: string}) =>
  fireEvent.press(
    await (typeof button === 'string'
      ? screen.findByRole('button', {name: button, disabled: false})
      : screen.findByTestId(button.testID)),
  );

export const type = async (placeholder: string, text: string) =>
  fireEvent.changeText(await screen.findByPlaceholderText(placeholder), text);

/** Runs the application's entry and gives the component that it registers with the system. */
export const loadApplication = () => {
  const register = jest.spyOn(AppRegistry, 'registerComponent');
  require('../../index');
  const [, provide] = register.mock.calls.find(([name]) => name === 'Orvel') ?? [];
  if (!provide) {
    throw new Error('The entry has registered nothing');
  }
  return provide();
};

export const makePhone = (server: StandIn) => ({
  server,
  async open<Name extends RouteName>(
    ...route: Parameters<typeof NavigationService.navigate<Name>>
  ) {
    await act(async () => navigation().NavigationService.navigate<Name>(...route));
    await isOn(route[0]);
  },
  goBack: () => act(async () => navigation().NavigationService.navigatorRef?.goBack()),
  /** The system hands the application an address. */
  openLink: (url: string) =>
    act(async () =>
      jest.mocked(Linking.addEventListener).mock.calls.forEach(([, listener]) => listener({url})),
    ),
});

export type Phone = ReturnType<typeof makePhone>;
