import type {Subscription} from 'rxjs';
import {safeSubscribe} from '@/core/streams';
import {UserMediaCheckerService} from '../ownMedia/UserMediaCheckerService';
import {BuyPremiumWithoutDiscountPopupService} from '../premiumPopups/BuyPremiumWithoutDiscountPopupService';
import {FreeVozizPremiumPopupService} from '../premiumPopups/FreeVozizPremiumPopupService';
import {StudentSignUpPopupService} from '../students/StudentSignUpPopupService';
import {WaitingListHandlerService} from '../waitingList/WaitingListHandlerService';

/** Hands the waiting list's permissions to the popups. It has to listen before the handler starts. */
export const allowPopups = (subscription: Subscription) =>
  subscription.add(
    safeSubscribe(WaitingListHandlerService.shared().allowedPopups$, allowed => {
      if (allowed === 'all') {
        BuyPremiumWithoutDiscountPopupService.shared().setCanDisplay(true);
      }
      if (allowed !== 'photoReminder') {
        FreeVozizPremiumPopupService.shared().setCanDisplay(true);
        StudentSignUpPopupService.shared().setCanDisplay(true);
      }
      UserMediaCheckerService.shared().setCanDisplay(true);
    }),
  );
