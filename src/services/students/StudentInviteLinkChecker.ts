import {combineLatest, concatMap, filter, type Subscription} from 'rxjs';
import {isFinalRefusal} from '@/api';
import {InviteCodeType} from '@/api/enumerations';
import {finished} from '@/core/flux';
import {ignoreFailure} from '@/core/guard';
import {Persistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {singleton} from '@/core/singleton';
import {AppState, appState} from '@/core/state';
import {safeSubscribe} from '@/core/streams';
import {context} from '@/stores/context';
import {type Invitation, InviteLinkChecker} from '../partners/InviteLinkChecker';

/** An invitation by a fellow student; it is applied once a student of the campus is signed in. */
export class StudentInviteLinkChecker extends InviteLinkChecker<Invitation> {
  static readonly shared = singleton(
    () =>
      new StudentInviteLinkChecker(
        InviteCodeType.Students,
        Persistence.shared(PersistenceScopes.Campus).value(PersistenceKeys.StudentInviteData),
      ),
  );

  start(subscription: Subscription) {
    super.start(subscription);
    const applicable$ = combineLatest([
      appState.state$,
      context.user.tags.selectors.campusTags$,
      this.linkAvailable$,
    ]).pipe(
      filter(
        ([state, campusTags, isAvailable]) =>
          state === AppState.Authorized && campusTags.length > 0 && isAvailable === true,
      ),
    );
    // One after the other: whoever waited finds the invitation applied and gone.
    const applied$ = applicable$.pipe(concatMap(() => this.apply().catch(ignoreFailure)));
    subscription.add(safeSubscribe(applied$, () => {}));
  }

  private async apply() {
    const {code} = (await this.readAsync()) ?? {};
    // A link that came meanwhile has not been checked yet.
    if (!code || !this.linkAvailable) {
      return;
    }
    try {
      await finished(done => context.benefits.actions.applyStudentInviteCode({code}, done));
    } catch (error) {
      if (!isFinalRefusal(error)) {
        // It stays for the next start.
        return;
      }
    }
    if ((await this.readAsync())?.code === code) {
      await this.remove();
    }
  }

  protected onAvailable() {}
}
