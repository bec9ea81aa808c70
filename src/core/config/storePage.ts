import {combineLatest, map} from 'rxjs';
import {isAndroid} from '@/platform/device';
import {ConfigResolver} from './ConfigResolver';

/** The address of the application's page in the phone's store. */
export const storePage = () => {
  const config = ConfigResolver.shared();
  return combineLatest([
    config.paramWithPath<string>('appId'),
    config.paramWithPath<string>('iosAppId'),
  ]).pipe(
    map(([appId, iosAppId]) =>
      isAndroid ? `market://details?id=${appId}` : `itms-apps://apps.apple.com/app/id${iosAppId}`,
    ),
  );
};
