/** How the stacks that have the screen declare it. */
export const appUpdatingEntry = {
  load: () => import('./AppUpdatingScreen').then(module => module.AppUpdatingScreen),
  isGate: true,
  options: {headerShown: false, gestureEnabled: false},
};
