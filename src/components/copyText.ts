import {setStringAsync} from 'expo-clipboard';
import {logFailure} from '@/core/guard';
import {showCopiedInApp} from '@/services/inAppNotifications/showCopiedInApp';

export const copyText = (text: string) => {
  showCopiedInApp();
  setStringAsync(text).catch(logFailure('Copying a text'));
};
