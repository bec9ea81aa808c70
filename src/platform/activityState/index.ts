/*
 * Offers one stream of activity states from two sources. Android listens to the native module of
 * the main activity, and iOS narrows down the shared application state.
 */
import {type NativeModule, requireOptionalNativeModule} from 'expo';
import {AppState} from 'react-native';
import {Observable} from 'rxjs';
import {applicationState$} from '@/core/applicationState';
import {compactMap} from '@/core/streams';
import {isAndroid} from '../device';
import type {ActivityState, ActivityStates} from './types';

export type {ActivityState} from './types';

type ActivityEvents = {androidMainActivityState: (event: {state: string}) => void};

// modules/main-activity
const MainActivity = isAndroid
  ? requireOptionalNativeModule<InstanceType<typeof NativeModule<ActivityEvents>>>('MainActivity')
  : null;

const ACTIVITY_STATES = new Map<string, ActivityState>([
  ['stop', 'background'],
  ['pause', 'inactive'],
  ['resume', 'active'],
]);

const androidStates: ActivityStates = new Observable(subscriber => {
  // The listener reports only later events, so the state at subscription is sent first. Whatever
  // is not "background" counts as active here.
  subscriber.next(AppState.currentState === 'background' ? 'background' : 'active');
  // When the optional module is absent there is no listener, and the stream stays at its first
  // value.
  const listener = MainActivity?.addListener('androidMainActivityState', ({state}) => {
    const known = ACTIVITY_STATES.get(state);
    if (known) {
      subscriber.next(known);
    }
  });
  return () => listener?.remove();
});

/**
 * "unknown" and "extension" have no counterpart among the activity states and are left out.
 */
const iosStates: ActivityStates = applicationState$.pipe(
  compactMap(state => (state === 'unknown' || state === 'extension' ? undefined : state)),
);

export const activityStates = isAndroid ? androidStates : iosStates;
