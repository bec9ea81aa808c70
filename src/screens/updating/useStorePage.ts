import {ConfigResolver} from '@/core/config';
import {useObservable} from '@/hooks/useObservable';
import {isAndroid} from '@/platform/device';

/** The address of the application's page in the phone's store. */
export const useStorePage = () => {
  const config = ConfigResolver.shared();
  const appId = useObservable(() => config.paramWithPath<string>('appId'), [config]);
  const iosAppId = useObservable(() => config.paramWithPath<string>('iosAppId'), [config]);
  return isAndroid
    ? `market://details?id=${appId}`
    : `itms-apps://apps.apple.com/app/id${iosAppId}`;
};
