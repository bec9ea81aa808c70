/** How the stacks that have the screen declare it. */
export const appUpdatingEntry = {
  load: () => import('./AppUpdatingScreen').then(module => module.AppUpdatingScreen),
  options: {headerShown: false, gestureEnabled: false},
};
