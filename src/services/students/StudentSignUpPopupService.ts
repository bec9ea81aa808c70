import {map, type Subscription} from 'rxjs';
import {WelcomeBonusTag} from '@/api/enumerations';
import {singleton} from '@/core/singleton';
import {AppState, appState} from '@/core/state';
import {safeSubscribe} from '@/core/streams';
import {context} from '@/stores/context';
import {GatedPopupService} from '../popups/GatedPopupService';
import {isOnFeed$} from '../popups/isOnFeed';
import {PopupProvider} from '../popups/PopupProvider';
import {popup} from '../popups/popup';
import {whenAll} from '../popups/whenAll';
import {isLetIn$} from '../verification/letIn';

const showWelcomeBonusModal = popup('WelcomeBonusModal');

/** Offers a campus student the welcome bonus, once for each start until it is claimed or declined. */
export class StudentSignUpPopupService extends GatedPopupService {
  static readonly shared = singleton(() => new StudentSignUpPopupService());

  start(subscription: Subscription) {
    const {campusTags$, welcomeBonusTag$} = context.user.tags.selectors;
    const due$ = whenAll([
      context.config.store.rxState().pipe(map(config => config.welcomeBonusPopupEnabled)),
      appState.state$.pipe(map(state => state === AppState.Authorized)),
      campusTags$.pipe(map(tags => tags.length > 0)),
      welcomeBonusTag$.pipe(map(tag => tag === WelcomeBonusTag.Issued)),
      isLetIn$,
      isOnFeed$,
      this.canDisplay$,
    ]);
    subscription.add(safeSubscribe(due$, () => PopupProvider.showPopup(showWelcomeBonusModal)));
  }
}
