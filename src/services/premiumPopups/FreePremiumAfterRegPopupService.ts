import {filter, map, type Subscription, switchMap, take} from 'rxjs';
import {UserTagType} from '@/api/enumerations';
import {logFailure} from '@/core/guard';
import {Persistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {singleton} from '@/core/singleton';
import {safeSubscribe} from '@/core/streams';
import {context} from '@/stores/context';
import {getUserId} from '@/stores/identity/getUserId';
import {GatedPopupService} from '../popups/GatedPopupService';
import {isOnFeed$} from '../popups/isOnFeed';
import {PopupProvider} from '../popups/PopupProvider';
import {popup} from '../popups/popup';
import {whenAll} from '../popups/whenAll';
import {isLetIn$} from '../verification/letIn';

const SHOWN = PersistenceKeys.FreePremiumAfterRegPopupDisplayed;

const showFreePremiumAfterReg = popup('FreePremiumAfterReg');

const isFilled = (list: readonly string[]) => list.length > 0;

/** Congratulates a student who has premium from the start; the questionnaire's end allows it. */
export class FreePremiumAfterRegPopupService extends GatedPopupService {
  static readonly shared = singleton(() => new FreePremiumAfterRegPopupService());

  start(subscription: Subscription) {
    const stored = Persistence.shared(PersistenceScopes.FreePremiumAfterRegPopup, getUserId());
    const {campusTags$, tags$} = context.user.tags.selectors;
    const wasShown$ = whenAll([
      campusTags$.pipe(filter(isFilled)),
      // Premium that comes later was bought, or is announced by another popup.
      tags$.pipe(
        filter(isFilled),
        take(1),
        map(tags => tags.includes(UserTagType.Subscription)),
      ),
      isLetIn$,
      isOnFeed$,
      this.canDisplay$,
    ]).pipe(switchMap(() => stored.load(SHOWN)));
    const show = () => {
      PopupProvider.showPopup(showFreePremiumAfterReg);
      stored.storeAsync(SHOWN, true).catch(logFailure('Storing that free premium was shown'));
    };
    subscription.add(safeSubscribe(wasShown$, wasShown => wasShown || show()));
  }
}
