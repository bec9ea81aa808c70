/*
 * Answers fatal script errors: it logs the message with the current route and the frames, hands
 * the error to the crash reports and shows an alert that offers a restart. Errors that are not
 * fatal are ignored here.
 */
import {NavigationService} from '@/navigation/NavigationService';
import {crashReports} from '@/platform/crashReports';
import {showAlert} from '@/platform/dialogs';
import {restartApplication} from '@/platform/restart';
import type {ScriptErrorHandler} from '@/platform/scriptErrors/types';
import {strings} from '@/resources/strings';
import {Logger, LoggerServices} from '../logging';
import {parseStack} from './parseStack';

/**
 * A list is taken as frames already made, and anything but a list or a text gives none.
 */
const framesOf = (stack: unknown) => {
  if (Array.isArray(stack)) {
    return stack;
  }
  return typeof stack === 'string' ? parseStack(stack) : [];
};

/** What the application was doing has ended: report it and offer to start anew. */
export const exceptionsHandler: ScriptErrorHandler = (error, isFatal) => {
  if (!isFatal) {
    return;
  }
  // `Object` makes even a thrown null or undefined fit to destructure; without it this line would
  // throw.
  const {message = '', stack} = Object(error) as {message?: string; stack?: unknown};
  const {navigatorRef} = NavigationService;
  const routeName = navigatorRef ? navigatorRef.getCurrentRoute()?.name : '';
  Logger.shared().log({
    service: LoggerServices.JSExceptionHandler,
    message,
    payload: {routeName, stack: framesOf(stack), message},
  });
  // A thrown text has no message, so 'oops' is recorded as `new Error('oops')`.
  crashReports.recordError(error instanceof Error ? error : new Error(message || String(error)));
  showAlert(strings['restart-app-alert-title'], strings['restart-app-alert-message'], [
    {text: 'Restart', onPress: restartApplication},
  ]);
};
