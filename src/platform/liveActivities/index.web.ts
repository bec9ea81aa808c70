/*
 * Plays the live activities in a browser: calls are only noted, and the token is made up once and
 * kept in `localStorage`, so that it stays the same over a reload.
 */
import {defer, of} from 'rxjs';
import {noteCall} from '../browserCalls';
import type {LiveActivities} from './types';

const KEY = 'device.live-activity-token';

const token = () => {
  // A random number in base 36 reads like `0.k3f9`; `slice(2)` drops the `0.`.
  const known = localStorage.getItem(KEY) ?? `live-${Math.random().toString(36).slice(2)}`;
  localStorage.setItem(KEY, known);
  return known;
};

export const liveActivities: LiveActivities = {
  pushTokenForStart$: defer(() => of(token())),
  initialize: async () => noteCall('liveActivities', 'initialize'),
  startAndEndImmediately: async () => noteCall('liveActivities', 'startAndEndImmediately'),
  trackOpenAndEndAllActivities: () => noteCall('liveActivities', 'trackOpenAndEndAllActivities'),
};
