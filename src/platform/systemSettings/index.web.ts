/*
 * Stands in for a phone's settings page with an action sheet that lists each permission as On or
 * Off. Pressing one flips it and opens the sheet again with the states read afresh, until a choice
 * that is no switch ends the round. The switches share one shape: a name with `isOn` and `set`.
 */
import {pageTracking} from '../adTracking/pageTracking.web';
import {isIOS} from '../device';
import {showActionSheet} from '../dialogs';
import {pageLocation} from '../locationPermission/pageLocation.web';
import {pagePermission} from '../notifications/pagePermission.web';
import {pagePermissions} from '../permissions/pagePermissions.web';
import type {Permission} from '../permissions/types';

const switchOf = (permission: Permission, name: string) => ({
  name,
  isOn: async () => pagePermissions.all()[permission] === 'granted',
  set: (isOn: boolean) => pagePermissions.set(permission, isOn),
});

const SWITCHES = [
  {...pageLocation, name: 'Location'},
  {...pagePermission, name: 'Notifications'},
  switchOf('camera', 'Camera'),
  switchOf('microphone', 'Microphone'),
  ...(isIOS ? [switchOf('photo-library', 'Photos'), {...pageTracking, name: 'Tracking'}] : []),
];

/** Plays the application's page in the settings of a phone; settles when that is left. */
export const openSystemSettings = async (): Promise<void> => {
  // A state that cannot be read counts as off, so one failure does not keep the sheet from
  // opening.
  const states = await Promise.all(SWITCHES.map(({isOn}) => isOn().catch(() => false)));
  const options = SWITCHES.map(({name}, place) => `${name}: ${states[place] ? 'On' : 'Off'}`);
  const index = await new Promise<number>(resolve =>
    showActionSheet(
      {
        title: 'Settings of Orvel',
        options: [...options, 'Done'],
        cancelIndex: options.length,
      },
      resolve,
    ),
  );
  // 'Done' stands one place past the last switch: with four switches its index is 4, `SWITCHES[4]`
  // is undefined and no further sheet opens.
  const pressed = SWITCHES[index];
  if (pressed) {
    pressed.set(!states[index]);
    await openSystemSettings();
  }
};
