import {combineLatest, filter, type Subscription, switchMap} from 'rxjs';
import {InviteCodeType} from '@/api/enumerations';
import {PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {singleton} from '@/core/singleton';
import {AppState, appState} from '@/core/state';
import {safeSubscribe, unwrap} from '@/core/streams';
import {context} from '@/stores/context';
import {type Invitation, InviteLinkChecker, isDeadInvitation} from '../partners/InviteLinkChecker';

/** An invitation by a fellow student; it is applied once a student of the campus is signed in. */
export class StudentInviteLinkChecker extends InviteLinkChecker<Invitation> {
  static readonly shared = singleton(
    () =>
      new StudentInviteLinkChecker(InviteCodeType.Students, {
        scope: PersistenceScopes.Campus,
        key: PersistenceKeys.StudentInviteData,
      }),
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
      switchMap(this.read),
      unwrap(),
    );
    subscription.add(
      safeSubscribe(applicable$, ({code}) => {
        if (code) {
          context.benefits.actions.applyStudentInviteCode({code}, error => {
            // After any other failure the next start applies it.
            if (!error || isDeadInvitation(error)) {
              this.remove();
            }
          });
        }
      }),
    );
  }

  protected onAvailable() {}
}
