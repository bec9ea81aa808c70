/*
 * Keeps three values in AsyncStorage, where they outlast a restart, and uses them to tell which
 * session of the day a return is. Going to the background stores the time. Becoming active hands
 * the stored values to onReturn, whose answer decides what is written and whether the trackers
 * hear of it; other states change nothing.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import type {AppStateStatus} from 'react-native';
import {AppsFlyerEvent} from '@/analytics/AppsFlyerEvent';
import {AppsFlyerTracker} from '@/analytics/AppsFlyerTracker';
import {FirebaseEvent} from '@/analytics/FirebaseEvent';
import {FirebaseTracker} from '@/analytics/FirebaseTracker';
import {ApplicationStateService} from './ApplicationStateService';
import {onReturn} from './secondLogin';

const BACKGROUND_TIME = 'service.tracking.second-login:app-entered-background-time';
const WINDOW_START = 'service.tracking.second-login:first-daily-session-start';
const TRACKED = 'service.tracking.second-login:second-login-tracked';

/**
 * Number(null) is 0, so a missing key and text that is no number both come out as undefined, which
 * onReturn takes for "not happened yet".
 */
const readTime = async (key: string) => Number(await AsyncStorage.getItem(key)) || undefined;

export class SecondLoginTrackingService extends ApplicationStateService {
  static displayName = 'service.tracking.second-login';

  protected async onChange(state: AppStateStatus) {
    const now = Date.now();
    if (state === 'background') {
      await AsyncStorage.setItem(BACKGROUND_TIME, String(now));
    }
    if (state !== 'active') {
      return;
    }
    const login = onReturn(
      {
        backgroundTime: await readTime(BACKGROUND_TIME),
        windowStart: await readTime(WINDOW_START),
        isTracked: !!(await AsyncStorage.getItem(TRACKED)),
      },
      now,
    );
    if (login === 'first-login') {
      await AsyncStorage.setItem(WINDOW_START, String(now));
      // A new window starts with nothing reported, so its own second session can be.
      await AsyncStorage.setItem(TRACKED, '');
    }
    if (login === 'second-login') {
      AppsFlyerTracker.shared().trackEvent(AppsFlyerEvent.SecondLogin);
      FirebaseTracker.shared().trackEvent(FirebaseEvent.SecondLogin);
      await AsyncStorage.setItem(TRACKED, '1');
    }
  }
}
