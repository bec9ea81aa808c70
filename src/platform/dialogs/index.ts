import {ActionSheetIOS, Alert, type TurboModule, TurboModuleRegistry} from 'react-native';
import {isIOS} from '../device';
import type {Dialogs} from './types';

export type {ActionSheetOptions, AlertButton, AlertOptions} from './types';

/** What the platform's alerts are made with on Android; it shows lists, too. */
interface DialogManager extends TurboModule {
  getConstants(): {buttonClicked: string};
  showAlert(
    dialog: {title?: string; items: string[]; cancelable: boolean},
    onError: (error: string) => void,
    onAction: (action: string, index?: number) => void,
  ): void;
}

const showList: Dialogs['showActionSheet'] = ({title, message, options, cancelIndex}, onChoose) => {
  const manager = TurboModuleRegistry.getEnforcing<DialogManager>('DialogManagerAndroid');
  const {buttonClicked} = manager.getConstants();
  manager.showAlert(
    // A list leaves no room for a message of its own.
    {title: [title, message].filter(Boolean).join('\n'), items: options, cancelable: true},
    () => onChoose(cancelIndex),
    (action, index = cancelIndex) => onChoose(action === buttonClicked ? index : cancelIndex),
  );
};

const showSheet: Dialogs['showActionSheet'] = (
  {destructiveIndex, cancelIndex, ...sheet},
  onChoose,
) =>
  ActionSheetIOS.showActionSheetWithOptions(
    {...sheet, destructiveButtonIndex: destructiveIndex, cancelButtonIndex: cancelIndex},
    onChoose,
  );

export const showAlert: Dialogs['showAlert'] = (title, message, buttons, options) =>
  Alert.alert(title, message, buttons, options);

export const showActionSheet = isIOS ? showSheet : showList;
