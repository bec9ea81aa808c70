/*
 * Joins the played permission and the played tray into the interface that phones offer. On
 * subscribing, `taps$` first asks the tray for the notification that started the page and then
 * passes on later taps. `createChannel` only notes the call, while `show` notes it and adds to the
 * tray.
 */
import {concat, defer} from 'rxjs';
import {noteCall} from '../browserCalls';
import {pagePermission} from './pagePermission.web';
import {pageTray} from './pageTray.web';
import type {Notifications} from './types';

export type {DeliveredNotification, NotificationData} from './types';

export const notifications: Notifications = {
  createChannel: async channel => noteCall('notifications', 'createChannel', channel),
  show(notification) {
    noteCall('notifications', 'show', notification);
    return pageTray.add(notification);
  },
  taps$: concat(defer(pageTray.takeLaunching), pageTray.taps$),

  isAllowed: pagePermission.isOn,
  requestPermission: pagePermission.request,
  permissionChanges$: pagePermission.changes$,

  getBadge: async () => pageTray.badge(),
  setBadge: async count => pageTray.setBadge(count),

  getDelivered: async () => pageTray.entries(),
  removeDelivered: async identifiers => pageTray.remove(identifiers),
  removeAllDelivered: async () => pageTray.remove(pageTray.entries().map(one => one.identifier)),
};
