import {showAlert} from '../dialogs';

/** A page cannot open the browser's settings; it says where they are, and settles with the alert. */
export const openSystemSettings = () =>
  new Promise<void>(resolve =>
    showAlert(
      'Site Settings',
      'Your browser keeps the permissions of this page. Open them beside its address.',
      [{text: 'OK', onPress: resolve}],
    ),
  );
