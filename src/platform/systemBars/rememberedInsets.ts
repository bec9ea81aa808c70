import {File, Paths} from 'expo-file-system';
import type {SystemInsets} from './types';

// A file, because it can be read without waiting: styles are made while their modules load.
const file = () => new File(Paths.document, 'system-insets.json');

export const rememberInsets = (insets: SystemInsets) => file().write(JSON.stringify(insets));

export const recallInsets = (): SystemInsets | undefined => {
  try {
    return JSON.parse(file().textSync());
  } catch {
    return undefined;
  }
};
