import {getAndroidId, getIosIdForVendorAsync} from 'expo-application';
import {isAndroid} from '../device';

/** Names this device; the same text at every start. Nothing when the system gives none. */
export const deviceId = async () => (isAndroid ? getAndroidId() : await getIosIdForVendorAsync());
