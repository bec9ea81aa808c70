import {hideAsync, preventAutoHideAsync} from 'expo-splash-screen';

preventAutoHideAsync().catch(() => {});

/** Takes away the picture that the system shows while the application is loaded. */
export const hideLaunchScreen = () => {
  hideAsync().catch(() => {});
};
