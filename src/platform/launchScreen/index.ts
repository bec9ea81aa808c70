import {hideAsync, preventAutoHideAsync} from 'expo-splash-screen';
import {ignoreFailure} from '@/core/guard';

preventAutoHideAsync().catch(ignoreFailure);

/** Takes away the picture that the system shows while the application is loaded. */
export const hideLaunchScreen = () => {
  hideAsync().catch(ignoreFailure);
};
