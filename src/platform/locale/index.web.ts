/*
 * Reads the language from the browser and passes on its `languagechange` event.
 */
import type {Locale} from './types';

export const locale: Locale = {
  identifier: () => navigator.language || 'en-US',
  onChange: listener => {
    addEventListener('languagechange', listener);
    return {remove: () => removeEventListener('languagechange', listener)};
  },
};
