import {NavigationService} from '@/navigation/NavigationService';
import {SafeModeOnModalType} from './SafeModeOnModalType';
import {SafeModeType} from './useSafeModeState';

/** She may switch it off; the other member is told what it is. */
export const explainSafeMode = (type: SafeModeType, userId: string, name?: string) =>
  type === SafeModeType.My
    ? NavigationService.navigate('DisableSafeModeModal', {name, userId})
    : NavigationService.navigate('SafeModeOnModal', {type: SafeModeOnModalType.Info, name});
