import {first} from 'rxjs';
import {api} from '@/api';
import {afterInteractions} from '@/core/afterInteractions';
import {deviceUuid$} from '@/core/deviceUuid';
import {ignoreFailure} from '@/core/guard';
import {EventQueue} from './EventQueue';
import type {RedevuEvents} from './RedevuEvents';

export type EventParameters = Record<string, unknown>;

const queue = new EventQueue();
let isQueueSent = false;

/** Nobody waits for an analytics request, and one that fails is not repeated. */
const forget = (request: Promise<unknown>) => {
  request.catch(ignoreFailure);
};

const sendQueue = (currentUserId: string) =>
  queue.takeAll(({event, payload, timestamp, uuid}) =>
    forget(api.redevu(event).add({...payload, currentUserId, timestamp, uuid})),
  );

/** Sends the product's own analytics events to its server. */
export class Redevu {
  /**
   * An event of the member. Until one is known it waits on the device; the queue goes out once in a
   * run of the application, right after the first event that finds a member.
   */
  static trackEvent(event: RedevuEvents, params?: EventParameters) {
    const currentUserId = api.userId;
    const timestamp = Number(params?.timestampFromLazyEvent) || Date.now();
    if (!currentUserId) {
      // The first picture shows before the device's id is read.
      deviceUuid$
        .pipe(first(Boolean))
        .subscribe(uuid => queue.add({event, payload: params, timestamp, uuid}));
      return;
    }
    const uuid = deviceUuid$.value;
    forget(api.redevu(event).add({...params, currentUserId, timestamp, uuid}));
    if (!isQueueSent) {
      isQueueSent = true;
      sendQueue(currentUserId);
    }
  }

  /** The same once the interface has come to rest, with the time of the call. */
  static trackEventLazy(event: RedevuEvents, params?: EventParameters) {
    const timestampFromLazyEvent = Date.now();
    afterInteractions(() => Redevu.trackEvent(event, {...params, timestampFromLazyEvent}));
  }

  /** An event of the device, for what happens before anybody signs in. */
  static trackEventWithoutAuth(event: RedevuEvents, params?: EventParameters) {
    const timestamp = Date.now();
    deviceUuid$
      .pipe(first(Boolean))
      .subscribe(uuid => forget(api.redevu(uuid).nouser.post({...params, event, uuid, timestamp})));
  }

  static trackEventWithoutAuthLazy(event: RedevuEvents, params?: EventParameters) {
    afterInteractions(() => Redevu.trackEventWithoutAuth(event, params));
  }
}
