/*
 * Plays a push service over a WebSocket whose address carries the page's token. `getToken` keeps
 * that token in local storage and opens the socket if there is none; each message then goes to the
 * foreground or the background listener, by the page's visibility. `cancelToken` drops both token
 * and socket.
 */
import {isIOS} from '../device';
import {pageTray} from '../notifications/pageTray.web';
import type {NotificationData} from '../notifications/types';
import type {Messaging, PushMessage} from './types';

export type {PushMessage} from './types';

const KEY = 'device.push-token';
const FIRST_PAUSE = 1000;
const LONGEST_PAUSE = 60_000;

let inForeground: ((message: PushMessage) => void) | undefined;
let inBackground: typeof inForeground;
let line: WebSocket | undefined;

/** What an iPhone does without the application. */
const showAsSystem = (data: NotificationData) => {
  pageTray.add({title: data.title, text: data.text, data});
  if (data.badge) {
    pageTray.setBadge(Number(data.badge));
  }
};

const deliver = (data: NotificationData) => {
  // A message that comes before its listener is set is not kept for it.
  if (document.visibilityState === 'visible') {
    inForeground?.({data});
    return;
  }
  if (isIOS) {
    showAsSystem(data);
  }
  inBackground?.({data});
};

/** The stand-in server that the page came from plays the service. */
const connect = (token: string, pause = FIRST_PAUSE) => {
  const opened = new WebSocket(`${location.origin.replace(/^http/, 'ws')}/messaging/${token}`);
  line = opened;
  opened.addEventListener('message', ({data}) => deliver(JSON.parse(data)));
  // Waits for `pause`, then reconnects only if this socket is still the current one. The pauses
  // run 1000, 2000, 4000 and so on to 32000, then stay at 60000 ms.
  opened.addEventListener('close', () =>
    setTimeout(() => line === opened && connect(token, Math.min(2 * pause, LONGEST_PAUSE)), pause),
  );
};

export const messaging: Messaging = {
  async getToken() {
    const token = localStorage.getItem(KEY) ?? `page-${Math.random().toString(36).slice(2)}`;
    localStorage.setItem(KEY, token);
    if (!line) {
      connect(token);
    }
    return token;
  },
  async cancelToken() {
    if (!navigator.onLine) {
      throw new Error('The messaging service cannot be reached');
    }
    localStorage.removeItem(KEY);
    // The close event comes after `line` is cleared, so it starts no reconnection.
    line?.close();
    line = undefined;
  },
  // A page's token does not age.
  onToken: () => {},
  onForegroundMessage(listener) {
    inForeground = listener;
  },
  setBackgroundHandler(handler) {
    inBackground = handler;
  },
};
