import AsyncStorage from '@react-native-async-storage/async-storage';
import {reloadAppAsync} from 'expo';
import {ignoreFailure} from '@/core/guard';

const RESTART_TIME = 'restart.time';

/** An older mark is that of a restart that never came to its end. */
const LONGEST_RESTART = 60_000;

/** Starts the application anew, as after opening it. */
export const restartApplication = () => {
  AsyncStorage.setItem(RESTART_TIME, String(Date.now()))
    .catch(ignoreFailure)
    .then(() => reloadAppAsync());
};

/** Whether the application started itself this time. Ask once at each start. */
export const wasRestarted = async () => {
  const time = await AsyncStorage.getItem(RESTART_TIME).catch(ignoreFailure);
  if (time) {
    AsyncStorage.removeItem(RESTART_TIME).catch(ignoreFailure);
  }
  return Boolean(time) && Date.now() - Number(time) < LONGEST_RESTART;
};
