import {isIOS} from '../device';
import {showActionSheet} from '../dialogs';
import {pagePermissions} from '../permissions/pagePermissions.web';
import type {Permission} from '../permissions/types';

const SWITCHES: {permission: Permission; name: string}[] = [
  {permission: 'camera', name: 'Camera'},
  {permission: 'microphone', name: 'Microphone'},
  ...(isIOS ? [{permission: 'photo-library' as const, name: 'Photos'}] : []),
];

/** Plays the application's page in the settings of a phone; settles when that is left. */
export const openSystemSettings = () =>
  new Promise<void>(resolve => {
    const open = () => {
      const answers = pagePermissions.all();
      const isAllowed = ({permission}: {permission: Permission}) =>
        answers[permission] === 'granted';
      const options = SWITCHES.map(item => `${item.name}: ${isAllowed(item) ? 'On' : 'Off'}`);
      showActionSheet(
        {
          title: 'Settings of Orvel',
          message:
            'Location and notifications are kept by your browser, beside the address of this page.',
          options: [...options, 'Done'],
          cancelIndex: options.length,
        },
        index => {
          const pressed = SWITCHES[index];
          if (pressed) {
            pagePermissions.set(pressed.permission, !isAllowed(pressed));
            open();
          } else {
            resolve();
          }
        },
      );
    };
    open();
  });
