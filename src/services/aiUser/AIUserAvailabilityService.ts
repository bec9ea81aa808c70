import {filter, type Observable, type Subscription, switchMap, take} from 'rxjs';
import {api} from '@/api';
import {
  GenderIdentityPreferences as Identity,
  LoadState,
  SexualOrientationPreferences as Orientation,
  UserTagType,
} from '@/api/enumerations';
import type {ServerPreferences} from '@/api/records';
import {finished} from '@/core/flux';
import {ignoreFailure, logFailure} from '@/core/guard';
import {type KeyIn, Persistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {singleton} from '@/core/singleton';
import {safeSubscribe, unwrap} from '@/core/streams';
import {timeInterval} from '@/core/timeInterval';
import {within} from '@/core/within';
import {context} from '@/stores/context';
import {preferencesLoad} from '@/stores/preferences/createUserPreferencesModel';
import {SearchGate} from '../feedFilters/SearchGate';
import {NotificationState} from '../waitingList/notificationState';
import {WaitingListHandlerService} from '../waitingList/WaitingListHandlerService';

/** The feed waits no longer than this; the requests go on. */
const LONGEST_WAIT = 3 * timeInterval.second;

const {AIUserAvailabilityRequestMade, AIUserWasDisabled} = PersistenceKeys;

/** The companion is a woman. */
const seeksOnlyMen = (preferences: ServerPreferences) => {
  const {'gender-identity': identity, 'sexual-orientation': orientation} = preferences;
  return (
    (identity === Identity.Man && orientation === Orientation.GayLesbian) ||
    (identity === Identity.Woman && orientation === Orientation.Straight)
  );
};

const firstTime = <T>(stream: Observable<T>, isSo: (value: T) => boolean) =>
  stream.pipe(filter(isSo), take(1));

/** Asks the server, once for each member who is let in, to make the AI companion available. */
export class AIUserAvailabilityService extends SearchGate {
  static readonly shared = singleton(() => new AIUserAvailabilityService());

  start(subscription: Subscription) {
    const open = () => !subscription.closed && this.setCouldMakeSearchRequest(true);
    const letIn$ = firstTime(
      WaitingListHandlerService.shared().shouldNotifyUser$,
      state => state === NotificationState.NoNeedToNotify,
    );

    const loadFailed$ = letIn$.pipe(
      switchMap(() => firstTime(preferencesLoad.state$, state => state === LoadState.Rejected)),
    );
    subscription.add(safeSubscribe(loadFailed$, open));

    const settled$ = letIn$.pipe(
      switchMap(() =>
        firstTime(
          context.user.preferences.selectors.preferences$,
          preferences => Object.keys(preferences).length > 0,
        ),
      ),
      switchMap(() => context.identity.selectors.userId$.pipe(unwrap(), take(1))),
      switchMap(id => within(LONGEST_WAIT, this.ask(id, subscription)).catch(ignoreFailure)),
    );
    subscription.add(safeSubscribe(settled$, open));
  }

  /** After a failure the next start asks again. */
  private async ask(memberId: string, subscription: Subscription) {
    const stored = Persistence.shared(PersistenceScopes.AIUser, memberId);
    const note = (key: KeyIn<'ai-user', 'member'>) =>
      stored.storeAsync(key, true).catch(logFailure('Storing the AI availability'));
    const [isDone, wasDisabled] = await Promise.all(
      [AIUserAvailabilityRequestMade, AIUserWasDisabled].map(key =>
        stored.loadAsync(key).catch(ignoreFailure),
      ),
    );
    if (isDone || subscription.closed) {
      return;
    }

    const {tags, preferences} = context.user;
    if (!wasDisabled && seeksOnlyMen(preferences.selectors.preferences)) {
      // Once it has been off, it is on only by the member's choice, which a repeat must not undo.
      const off$ = firstTime(tags.selectors.tags$, list => list.includes(UserTagType.AIDisabled));
      subscription.add(safeSubscribe(off$, () => note(AIUserWasDisabled)));
      await finished(done => tags.actions.applyUserTag(UserTagType.AIDisabled, done)).catch(
        ignoreFailure,
      );
    }
    if (subscription.closed) {
      return;
    }

    await api.dialogs.messagesAI(memberId).post();
    note(AIUserAvailabilityRequestMade);
    if (!subscription.closed) {
      tags.actions.addTagToState(UserTagType.AIAvailable);
    }
  }
}
