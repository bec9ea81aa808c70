import {Share as PlatformShare} from 'react-native';
import type {Share} from './types';

export const share: Share['share'] = async message => {
  const {action} = await PlatformShare.share({message});
  return action === PlatformShare.sharedAction;
};
