import {requireOptionalNativeModule} from 'expo';
import {buildSettings} from '@/core/config/buildSettings';

type NativeStorage = {setDemoUserToken(group: string, token: string | null): void};

const native = requireOptionalNativeModule<NativeStorage>('DemoUserTokenStorage');

/** Leaves the token where the parts of an iPhone application find it that run without its script. */
export const shareDemoUserToken = (token: string | null) =>
  native?.setDemoUserToken(buildSettings.iosAppGroup, token);
