import {type NativeModule, requireOptionalNativeModule} from 'expo';
import type {LiveActivities} from './types';

type Controller = InstanceType<typeof NativeModule> & LiveActivities;

/** Only iOS shows them, and only where the application was built with its widget. */
const controller = requireOptionalNativeModule<Controller>('LiveActivityController');

export const liveActivities: LiveActivities = {
  trackOpenAndEndAllActivities: () => controller?.trackOpenAndEndAllActivities(),
};
