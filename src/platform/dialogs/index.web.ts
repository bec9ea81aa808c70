import {isIOS} from '../device';
import {openPageDialog} from './pageDialog.web';
import type {Dialogs} from './types';

export type {ActionSheetOptions, AlertButton, AlertOptions} from './types';

// The page draws the dialogs of the phone that it plays.

export const showAlert: Dialogs['showAlert'] = (
  title,
  message,
  buttons = [{text: 'OK'}],
  {cancelable = false} = {},
) =>
  openPageDialog({
    kind: 'alert',
    title,
    message,
    choices: buttons.map(({text, style, onPress}) => ({text, style, choose: onPress})),
    dismiss: cancelable && !isIOS ? () => {} : undefined,
  });

export const showActionSheet: Dialogs['showActionSheet'] = (
  {title, message, options, destructiveIndex, cancelIndex},
  onChoose,
) =>
  openPageDialog({
    kind: 'sheet',
    title,
    message,
    choices: options.map((text, index) => ({
      text,
      style:
        index === destructiveIndex ? 'destructive' : index === cancelIndex ? 'cancel' : 'default',
      choose: () => onChoose(index),
    })),
    dismiss: () => onChoose(cancelIndex),
  });
