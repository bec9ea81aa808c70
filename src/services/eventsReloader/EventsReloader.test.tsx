import {act, render} from '@testing-library/react-native';
import {AppState, type AppStateStatus} from 'react-native';
import {Flux} from '@/core/flux';
import {IdentityModel} from '@/stores/identity/createIdentityModel';
import {prepareContext} from '@/stores/rootContext';
import {EventsReloader} from './EventsReloader';
import {reloadEvents} from './reloadEvents';

jest.mock('./reloadEvents', () => ({reloadEvents: jest.fn()}));

const MINUTE = 60000;

beforeAll(prepareContext);

test.each([
  {when: 'three minutes away', away: 3 * MINUTE, id: '1', reloads: 1},
  {when: 'a little less', away: 3 * MINUTE - 1, id: '1', reloads: 0},
  {when: 'nobody signed in', away: 3 * MINUTE, id: undefined, reloads: 0},
])('$when: $reloads reloads', ({away, id, reloads}) => {
  jest.useFakeTimers();

  Flux.shared().get(IdentityModel).store.setState({id});
  let change: (state: AppStateStatus) => void = () => {};
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
    change = listener as typeof change;
    return {remove: () => {}} as never;
  });
  jest.mocked(reloadEvents).mockClear();
  render(<EventsReloader />);

  const pass = (state: AppStateStatus, time: number) =>
    act(() => {
      change(state);
      jest.advanceTimersByTime(time);
    });
  // A system dialog over the application is no absence.
  pass('inactive', 5 * MINUTE);
  pass('active', 0);
  pass('background', away);
  pass('inactive', 0);
  pass('active', 0);
  pass('active', 0);
  expect(reloadEvents).toHaveBeenCalledTimes(reloads);
});
