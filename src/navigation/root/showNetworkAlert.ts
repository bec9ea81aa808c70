import {showAlert} from '@/platform/dialogs';
import {strings} from '@/resources/strings';

let isShown = false;

/** One at a time: the loading screen may be shown anew while it is open. */
export const showNetworkAlert = (onClose: () => void) => {
  if (isShown) {
    return;
  }
  isShown = true;
  const close = () => {
    isShown = false;
    onClose();
  };
  showAlert(strings['network-error-alert-title'], strings['network-error-alert-message'], [
    {text: strings.close, onPress: close},
  ]);
};
