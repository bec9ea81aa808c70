import {getLocales} from 'expo-localization';
import {AppState} from 'react-native';
import type {Locale} from './types';

const identifier = () => getLocales()[0]?.languageTag ?? '';

export const locale: Locale = {
  identifier,
  // The language is changed in the system's settings: looking when the application comes back is
  // enough.
  onChange(listener) {
    let known = identifier();
    return AppState.addEventListener('change', state => {
      if (state === 'active' && identifier() !== known) {
        known = identifier();
        listener();
      }
    });
  },
};
