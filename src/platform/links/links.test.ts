/*
 * Checks that a restart by the application itself silences the launch link once, and only once.
 * Each `start` registers a fresh listener, lets the pending promises settle and returns the
 * addresses told until then.
 */
import {reloadAppAsync} from 'expo';
import {Linking} from 'react-native';
import {restartApplication} from '../restart';
import {links} from '.';

jest.mock('expo', () => ({reloadAppAsync: jest.fn()}));

/**
 * A timer fires only after the promise callbacks that are already queued have run.
 */
const settled = () => new Promise(resolve => setTimeout(resolve));

const start = async () => {
  const told: string[] = [];
  links.onOpened(address => told.push(address));
  await settled();
  return told;
};

test('the link that started the application does not act again after its own restart', async () => {
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue('orvel:///likes');
  expect(await start()).toEqual(['orvel:///likes']);

  restartApplication();
  await settled();
  expect(reloadAppAsync).toHaveBeenCalledTimes(1);
  expect(await start()).toEqual([]);

  // The member closes it and taps the link once more.
  expect(await start()).toEqual(['orvel:///likes']);
});
