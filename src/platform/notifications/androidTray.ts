import type {Event, Notification} from 'react-native-notify-kit';
import {defer, distinct, ReplaySubject} from 'rxjs';
import {logFailure} from '@/core/guard';
import {singleton} from '@/core/singleton';
import type {DeliveredNotification, NotificationData, Notifications} from './types';

// Expo's library cannot take a notification's picture from an address. This one is not linked on iOS.
const load = () => import('react-native-notify-kit');

const taps = new ReplaySubject<DeliveredNotification>(1);

const onTap = (notification?: Notification) => {
  if (notification?.id) {
    taps.next({identifier: notification.id, data: notification.data as NotificationData});
  }
};

/** The library wants its listener also in a process that has no screen yet. */
export const listenToAndroidTray = singleton(async () => {
  const {default: tray, EventType} = await load();
  const onEvent = async ({type, detail}: Event) => {
    if (type === EventType.PRESS) {
      onTap(detail.notification);
    }
  };
  tray.onBackgroundEvent(onEvent);
  tray.onForegroundEvent(onEvent);
  return tray;
});

const importanceOf = async (importance: string) => {
  const {AndroidImportance} = await load();
  return importance === 'high' ? AndroidImportance.HIGH : AndroidImportance.DEFAULT;
};

/** The library reads titles and texts as HTML, and a message is whatever its sender has typed. */
const asHtml = (text: string) =>
  text.replace(/&/g, '&amp;').replace(/</g, '&lt;').replace(/\r?\n/g, '<br>');

export const androidTray: Pick<Notifications, 'createChannel' | 'show' | 'taps$'> = {
  async createChannel({id, name, importance}) {
    const {default: tray} = await load();
    // Without a sound of its own a channel is silent.
    const sound = 'default';
    await tray.createChannel({id, name, sound, importance: await importanceOf(importance)});
  },

  async show({title, text, priority, channelId, smallIcon, color, largeIconUrl, data}) {
    const {default: tray, AndroidStyle} = await load();
    await tray.displayNotification({
      title: title && asHtml(title),
      body: text && asHtml(text),
      data: data as Record<string, string>,
      android: {
        channelId,
        smallIcon,
        color,
        importance: await importanceOf(priority),
        pressAction: {id: 'default'},
        // The library refuses these when they are named and empty.
        ...(largeIconUrl && {largeIcon: largeIconUrl}),
        ...(text && {style: {type: AndroidStyle.BIGTEXT, text: asHtml(text)}}),
      },
    });
  },

  // The tap that starts the application may be told in both ways.
  taps$: defer(() => {
    listenToAndroidTray()
      .then(tray => tray.getInitialNotification())
      .then(initial => onTap(initial?.notification))
      .catch(logFailure('Listening to the tray'));
    return taps.pipe(distinct(({identifier}) => identifier));
  }),
};
