import {isAndroid} from '@/platform/device';
import {hasService} from '@/platform/hasService';
import {messaging} from '@/platform/messaging';
import {listenToAndroidTray} from '@/platform/notifications/androidTray';
import {hasStartedWithoutWindow, systemInsets} from '@/platform/systemBars';
import {rememberInsets} from '@/platform/systemBars/rememberedInsets';
import {logFailure} from '../guard';
import type {CampusCheck} from './startUp';

/**
 * For a push Android runs the script of a closed application without a screen, so no picture is
 * drawn that would start the rest.
 */
export const wakeForPushes = (campusCheck: CampusCheck) => {
  // An iPhone may start in the background as well, for a live activity.
  if (!hasStartedWithoutWindow) {
    campusCheck.whenDone
      .then(() => rememberInsets(systemInsets))
      .catch(logFailure('Storing the insets'));
  }
  if (!isAndroid || !hasService.firebase) {
    return;
  }
  listenToAndroidTray().catch(logFailure('Listening to the tray'));
  messaging.setBackgroundHandler(async message => {
    const {isStudent} = await campusCheck.whenDone;
    (await import('./startApplication')).startApplication(isStudent);
    const tasks = await import('@/services/push/showPushNotification');
    await tasks.showPushNotificationBackgroundTask(message);
  });
};
