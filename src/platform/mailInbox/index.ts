import {requireOptionalNativeModule} from 'expo';
import {Linking} from 'react-native';
import {isIOS} from '../device';

/** Opens the inbox of the device's mail application; fails when there is none. */
export const openMailInbox = async () => {
  if (isIOS) {
    await Linking.openURL('message://');
    return;
  }
  // modules/mail-inbox
  const inbox = requireOptionalNativeModule<{open(): Promise<void>}>('MailInbox');
  if (!inbox) {
    throw new Error('There is no way to the mail application');
  }
  await inbox.open();
};
