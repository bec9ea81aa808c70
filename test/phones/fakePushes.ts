/**
 * Replaces the push libraries with fakes that catch the handlers the application registers, so
 * that a test can deliver a push or a tap by calling them. `keep` files a handler under a name,
 * and `receiveInBackground` and `tapPush` look it up there. Notifications shown through the
 * Android library collect in `displayed`, and an Android tap carries the last of them, so the push
 * has to be shown before it is tapped.
 */
type Fields = Record<string, string>;
type Listener = (event: unknown) => unknown;

const listeners: Record<string, Listener> = {};
/**
 * A later handler of the same name replaces the earlier one; `remove` leaves it in place.
 */
const keep = (name: string) => (listener: Listener) => {
  listeners[name] = listener;
  return {remove: () => {}};
};

/** What Android was given to show. */
export const displayed: {id: string; data: Fields}[] = [];

/** The library's own checks of what it is given run as they are. */
const androidTray = () => {
  const real = (file: string) => jest.requireActual(`react-native-notify-kit/dist/${file}`);
  return {
    __esModule: true,
    ...real('types/Notification'),
    ...real('types/NotificationAndroid'),
    default: {
      createChannel: async (channel: object) =>
        real('validators/validateAndroidChannel').default(channel),
      displayNotification: async (notification: object) =>
        displayed.push(real('validators/validateNotification').default(notification)),
      getInitialNotification: async () => null,
      onBackgroundEvent: keep('androidTap'),
      onForegroundEvent: () => {},
    },
  };
};

/** The libraries of pushes, on a phone whose owner has allowed them. */
export const pushLibraries: Record<string, () => object> = {
  'react-native-notify-kit': androidTray,
  'expo-notifications': () => ({
    getPermissionsAsync: async () => ({granted: true}),
    requestPermissionsAsync: async () => ({granted: true}),
    getBadgeCountAsync: async () => 0,
    setBadgeCountAsync: async () => true,
    getPresentedNotificationsAsync: async () => [],
    dismissAllNotificationsAsync: async () => {},
    addNotificationResponseReceivedListener: keep('iPhoneTap'),
    getLastNotificationResponse: () => null,
    clearLastNotificationResponse: () => {},
  }),
  '@react-native-firebase/messaging': () => ({
    getMessaging: () => ({}),
    setAutoInitEnabled: async () => {},
    getToken: async () => 'phone-token',
    onTokenRefresh: () => {},
    onMessage: () => {},
    setBackgroundMessageHandler: (_service: object, handler: Listener) => keep('push')(handler),
  }),
  'expo-widgets': () => ({
    createLiveActivity: () => ({start: () => ({end: async () => {}}), getInstances: () => []}),
    addPushToStartTokenListener: (listener: Listener) => {
      // The token arrives during the registration itself, before the caller has its subscription.
      listener({activityPushToStartToken: 'activity-token'});
      return {remove: () => {}};
    },
  }),
};

/**
 * Passes on what the handler returns, so a test can await its work. With no handler registered the
 * result is undefined.
 */
export const receiveInBackground = (data: Fields) => listeners.push?.({data});

/** The member taps the push that came last. */
export const tapPush = (data: Fields) => {
  listeners.androidTap?.({type: 1, detail: {notification: displayed.at(-1)}});
  const trigger = {type: 'push', payload: {...data, aps: {}, 'gcm.message_id': '1'}};
  listeners.iPhoneTap?.({notification: {request: {identifier: 'push-1', trigger}}});
};
