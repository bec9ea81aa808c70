import type {AnimationObject} from 'lottie-react-native';
import {afterDrawing} from '@/core/afterDrawing';
import {loadUntilThere} from '@/core/loadPatiently';
import {singleton} from '@/core/singleton';

/** A browser has to fetch the player before the logo can show: the first picture waits for neither. */
export const logoAnimation = singleton(async () => {
  await new Promise<void>(resolve => afterDrawing(resolve));
  const file = await loadUntilThere(() => import('./assets/animations/logo.json'));
  return file.default as AnimationObject;
});
