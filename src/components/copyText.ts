import {setStringAsync} from 'expo-clipboard';
import {logFailure} from '@/core/guard';

export const copyText = (text: string) => {
  // `showCopiedInApp` goes here once there are in-app notices.
  setStringAsync(text).catch(logFailure('Copying a text'));
};
