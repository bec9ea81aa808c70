import type {OperatingSystem} from './types';

const KEY = 'orvel.platform';

/**
 * A browser plays either phone: `?platform=ios` or `?platform=android` chooses, and the choice
 * holds for the tab.
 */
const chosen = new URLSearchParams(location.search).get('platform') ?? sessionStorage.getItem(KEY);
const played: OperatingSystem = chosen === 'ios' ? 'ios' : 'android';
sessionStorage.setItem(KEY, played);

export const operatingSystem = (): OperatingSystem => played;

export const isAndroid = played === 'android';
export const isIOS = !isAndroid;
