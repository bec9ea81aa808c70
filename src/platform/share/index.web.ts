import {ignoreFailure} from '@/core/guard';
import {noteCall} from '../browserCalls';
import {showActionSheet} from '../dialogs';
import type {Share} from './types';

/** Browsers share only at a tap and tell nothing; the page draws a sheet that copies the message. */
export const share: Share['share'] = message =>
  new Promise(resolve =>
    showActionSheet(
      {title: 'Share', message, options: ['Copy', 'Cancel'], cancelIndex: 1},
      index => {
        if (index === 0) {
          noteCall('share', 'share', message);
          navigator.clipboard?.writeText(message).catch(ignoreFailure);
        }
        resolve(index === 0);
      },
    ),
  );
