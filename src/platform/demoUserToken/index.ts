import {requireOptionalNativeModule} from 'expo';
import {buildSettings} from '@/core/config/buildSettings';

type NativeStorage = {setDemoUserToken(group: string, token: string | null): void};

const group = buildSettings.iosAppGroup;

// modules/shared-values. Without a group there is nobody to share with.
const native = group
  ? requireOptionalNativeModule<NativeStorage>('DemoUserTokenStorage')
  : undefined;

/** Leaves the token where the parts of an iPhone application find it that run without its script. */
export const shareDemoUserToken = (token: string | null) => native?.setDemoUserToken(group, token);
