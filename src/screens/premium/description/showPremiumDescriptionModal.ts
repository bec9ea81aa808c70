/*
 * Turns the modal into a lazy stream: navigation waits for a subscriber, and closing runs the
 * caller's callback first, then emits true and completes.
 */
import {Observable} from 'rxjs';
import {NavigationService} from '@/navigation/NavigationService';
import type {ParamsOf} from '@/navigation/types';

/** For `PopupProvider`: the stream ends when the modal closes. */
export const showPremiumDescriptionModal =
  ({onModalClose}: ParamsOf<'PremiumDescriptionModal'> = {}) =>
  () =>
    new Observable<boolean>(subscriber =>
      NavigationService.navigate('PremiumDescriptionModal', {
        onModalClose: () => {
          onModalClose?.();
          subscriber.next(true);
          subscriber.complete();
        },
      }),
    );
