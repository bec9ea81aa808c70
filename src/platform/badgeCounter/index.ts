import {requireOptionalNativeModule} from 'expo';
import {buildSettings} from '@/core/config/buildSettings';

type NativeCounter = {set(group: string, count: number): void; clear(group: string): void};

// modules/shared-values
const native = requireOptionalNativeModule<NativeCounter>('PushNotificationCounter');

/** The badge count, where the parts of an iPhone application find it that run without its script. */
export const PushNotificationCounter = {
  set: (count: number) => native?.set(buildSettings.iosAppGroup, count),
  clear: () => native?.clear(buildSettings.iosAppGroup),
};
