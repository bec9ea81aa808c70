import type {Navigation} from './types';

/** How the outermost stack navigates, seen from any screen. */
export const rootOf = (navigation: Navigation): Navigation => {
  const parent = navigation.getParent<Navigation | undefined>();
  return parent ? rootOf(parent) : navigation;
};
