import {Linking} from 'react-native';

/** Opens the application's page in the system settings, where permissions are granted. */
export const openSystemSettings = () => Linking.openSettings();
