import {requireOptionalNativeModule} from 'expo';
import {buildSettings} from '@/core/config/buildSettings';

type NativeCounter = {set(group: string, count: number): void; clear(group: string): void};

const group = buildSettings.iosAppGroup;

// modules/shared-values. Without a group there is nobody to share with.
const native = group
  ? requireOptionalNativeModule<NativeCounter>('PushNotificationCounter')
  : undefined;

/** The badge count, where the parts of an iPhone application find it that run without its script. */
export const PushNotificationCounter = {
  set: (count: number) => native?.set(group, count),
  clear: () => native?.clear(group),
};
