/*
 * Keeps one answer about notifications in local storage and asks for it with an alert. A button
 * hands the choice to `set`, which stores it before telling `changes$`, so a listener that calls
 * `isOn` reads the new answer.
 */
import {Subject} from 'rxjs';
import {ignoreFailure} from '@/core/guard';
import {isIOS} from '../device';
import {showAlert} from '../dialogs';
import {isAskedAtStart} from '../isAskedAtStart.web';

const KEY = 'device.notifications';

/** Android asks a second time, an iPhone only once. */
type Answer = 'allowed' | 'refused' | 'refused for good';

const changes = new Subject<void>();

/**
 * Undefined means not yet asked; a page that does not ask at start counts as allowed until
 * something is stored.
 */
const answer = () =>
  (localStorage.getItem(KEY) as Answer | null) ?? (isAskedAtStart() ? undefined : 'allowed');

const set = (isOn: boolean) => {
  // On Android a first refusal gives 'refused' and a second in a row 'refused for good'; on an
  // iPhone the first is already final.
  const refusal: Answer = isIOS || answer() === 'refused' ? 'refused for good' : 'refused';
  localStorage.setItem(KEY, isOn ? 'allowed' : refusal);
  if (isOn) {
    // So that pushes also show beside the page.
    globalThis.Notification?.requestPermission().catch(ignoreFailure);
  }
  changes.next();
};

/**
 * The open alert, shared by requests that overlap; cleared with the answer so that a later request
 * can ask again.
 */
let question: Promise<void> | undefined;

const ask = () =>
  new Promise<void>(resolve => {
    const button = (text: string, isOn: boolean) => ({
      text,
      onPress: () => {
        question = undefined;
        set(isOn);
        resolve();
      },
    });
    showAlert(
      isIOS
        ? '“Orvel” Would Like to Send You Notifications'
        : 'Allow Orvel to send you notifications?',
      undefined,
      [button(isIOS ? 'Don’t Allow' : 'Don’t allow', false), button('Allow', true)],
    );
  });

/** The played phone's permission for notifications. */
export const pagePermission = {
  changes$: changes.asObservable(),
  isOn: async () => answer() === 'allowed',
  set,
  async request() {
    if (answer() === undefined || answer() === 'refused') {
      await (question ??= ask());
    }
  },
};
