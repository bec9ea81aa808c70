import type {ScriptErrorHandler} from './types';

/** A browser reports it as an error when a layout takes more than one frame to settle. */
const HARMLESS = /^ResizeObserver loop/;

/** As on a phone, a promise that nobody waits for does not count as fatal. */
export const handleScriptErrors = (handler: ScriptErrorHandler) => {
  addEventListener('error', ({error, message}) =>
    handler(error ?? new Error(message), !HARMLESS.test(message)),
  );
  addEventListener('unhandledrejection', ({reason}) => handler(reason, false));
};
