import {type Dispatch, defineModel, Flux} from '@/core/flux';
import type {InAppNotification, NotificationPriority} from './inAppNotification';

export type NotificationEntry = {priority: number; payload: InAppNotification};

type State = {
  notification: NotificationEntry | null;
  /** Counts the banners; a notification that replaces another one takes over its banner. */
  banner: number;
};

/** Holds the one notification that shows or is about to. Nothing is queued. */
const LocalNotificationsModel = defineModel({
  name: 'notifications',
  state: (): State => ({notification: null, banner: 0}),
  actions: () => ({
    notify:
      (payload: InAppNotification, priority?: NotificationPriority) =>
      (dispatch: Dispatch<NotificationEntry>) =>
        dispatch({payload, priority: priority ?? 0}),
    /** With `only`, a notification that has taken its place meanwhile stays. */
    dismiss: (only?: NotificationEntry) => (dispatch: Dispatch<{only?: NotificationEntry}>) =>
      dispatch({only}),
  }),
  on: {
    notify: (state: State, entry) => {
      if (!state.notification) {
        return {notification: entry, banner: state.banner + 1};
      }
      return state.notification.priority < entry.priority ? {notification: entry} : state;
    },
    dismiss: (state: State, {only}) =>
      !only || only === state.notification ? {notification: null} : state,
  },
});

export const notificationsOf = (memberId: string) =>
  Flux.shared().get(LocalNotificationsModel, memberId);
