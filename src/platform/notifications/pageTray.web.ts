/*
 * Plays a phone's tray, with its entries and badge number in local storage. Adding, removing and
 * tapping all go through `store`, which writes the list and redraws from it. The tray shows only
 * while the page is hidden, and an entry may also appear as a notification of the browser. A tap
 * in either place takes the entry out and then emits it.
 */
import {Subject} from 'rxjs';
import {noteCall} from '../browserCalls';
import {drawTray} from './drawTray.web';
import {pagePermission} from './pagePermission.web';
import type {DeliveredNotification, LocalNotification} from './types';

type Content = Pick<LocalNotification, 'title' | 'text' | 'largeIconUrl' | 'data'>;
type Entry = Content & {identifier: string};

// Both outlive the page, as they outlive an application.
const TRAY = 'device.tray';
const BADGE = 'device.badge';

const taps = new Subject<DeliveredNotification>();
/** Those of the browser itself, where it allows them. */
const besidePage = new Map<string, Notification>();

const entries = (): Entry[] => JSON.parse(localStorage.getItem(TRAY) ?? '[]');

const draw = () =>
  drawTray(
    document.visibilityState === 'hidden'
      ? entries().map(entry => ({...entry, onTap: () => taps.next(take(entry))}))
      : [],
  );

const store = (list: Entry[]) => {
  localStorage.setItem(TRAY, JSON.stringify(list));
  draw();
};

/**
 * Identifiers that are not in the tray are passed over.
 */
const remove = (identifiers: string[]) => {
  for (const identifier of identifiers) {
    besidePage.get(identifier)?.close();
    besidePage.delete(identifier);
  }
  store(entries().filter(({identifier}) => !identifiers.includes(identifier)));
};

/**
 * Removes first and then returns the entry, so it is out of the tray before subscribers hear of
 * the tap.
 */
const take = (entry: Entry) => {
  remove([entry.identifier]);
  return entry;
};

const showBesidePage = (entry: Entry) => {
  if (globalThis.Notification?.permission === 'granted') {
    const shown = new Notification(entry.title ?? 'Orvel', {
      body: entry.text,
      icon: entry.largeIconUrl,
    });
    shown.addEventListener('click', () => {
      window.focus();
      taps.next(take(entry));
    });
    besidePage.set(entry.identifier, shown);
  }
};

document.addEventListener('visibilitychange', draw);

/** The played phone's tray. It covers the page while that is in the background. */
export const pageTray = {
  taps$: taps.asObservable(),
  entries,
  remove,

  async add(content: Content) {
    if (await pagePermission.isOn()) {
      const entry = {...content, identifier: Math.random().toString(36).slice(2)};
      // Newest first, which `takeLaunching` relies on. The list is read after the wait above, so
      // an entry added meanwhile is kept.
      store([entry, ...entries()]);
      showBesidePage(entry);
    }
  },

  /** `?tap=newest` starts the application as a tap on the newest notification would. */
  takeLaunching() {
    const [newest] = entries();
    const isTapped = new URLSearchParams(location.search).get('tap') === 'newest';
    return isTapped && newest ? [take(newest)] : [];
  },

  // With nothing stored, `Number(null)` gives 0.
  badge: () => Number(localStorage.getItem(BADGE)),
  setBadge(count: number) {
    localStorage.setItem(BADGE, String(count));
    noteCall('notifications', 'setBadge', count);
  },
};
