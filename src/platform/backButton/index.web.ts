import type {BackButton} from './types';

const BELOW = 'orvel.below';
const TOP = 'orvel.top';

const handlers: (() => boolean)[] = [];

/**
 * The browser's back button plays the phone's. An entry below the page's own takes the press; when
 * nobody has a use for it, the browser goes on back.
 */
const listen = () => {
  if (history.state !== TOP) {
    history.replaceState(BELOW, '');
    history.pushState(TOP, '');
  }
  window.addEventListener('popstate', ({state}) => {
    if (state !== BELOW) {
      return;
    }
    if (handlers.toReversed().some(handler => handler())) {
      history.pushState(TOP, '');
    } else {
      history.back();
    }
  });
};

let isListening = false;

export const backButton: BackButton = {
  onPress(handler) {
    if (!isListening) {
      isListening = true;
      listen();
    }
    handlers.push(handler);
    return () => {
      handlers.splice(handlers.indexOf(handler), 1);
    };
  },
};
