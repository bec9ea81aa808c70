import type {AnimationObject} from 'lottie-react-native';
import {singleton} from '@/core/singleton';

/** By itself and complete, because it plays on the first screen: the start carries no other one. */
export const logoAnimation = singleton(
  (): AnimationObject => require('./assets/animations/logo.json'),
);
