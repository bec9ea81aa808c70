import {reloadAppAsync} from 'expo';

/** Starts the application anew, as after opening it. */
export const restartApplication = () => {
  reloadAppAsync();
};
