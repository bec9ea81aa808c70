import {Share as PlatformShare} from 'react-native';
import type {Share} from './types';

export const {share}: Share = {
  async share(message) {
    const {action} = await PlatformShare.share({message});
    return action === PlatformShare.sharedAction;
  },
};
