import {isIOS} from '../device';
import {showAlert} from '../dialogs';
import {pagePermissions} from '../permissions/pagePermissions.web';
import type {Permission} from '../permissions/types';

const SWITCHES: [Permission, string][] = [
  ['camera', 'Camera'],
  ['microphone', 'Microphone'],
  ...(isIOS ? [['photo-library', 'Photos'] as [Permission, string]] : []),
];

/** Plays the application's page in the settings of a phone; settles when that is left. */
export const openSystemSettings = (): Promise<void> =>
  new Promise(resolve => {
    const answers = pagePermissions.all();
    const switches = SWITCHES.map(([permission, name]) => {
      const isAllowed = answers[permission] === 'granted';
      return {
        text: `${name}: ${isAllowed ? 'On' : 'Off'}`,
        onPress: () => {
          pagePermissions.set(permission, !isAllowed);
          openSystemSettings().then(resolve);
        },
      };
    });
    showAlert(
      'Settings of Orvel',
      'Location and notifications are kept by your browser. Open them beside the address of this page.',
      [...switches, {text: 'Done', style: 'cancel', onPress: resolve}],
    );
  });
