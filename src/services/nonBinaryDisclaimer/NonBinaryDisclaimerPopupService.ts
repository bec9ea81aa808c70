import {
  combineLatest,
  distinctUntilChanged,
  filter,
  map,
  type Subscription,
  switchMap,
  take,
} from 'rxjs';
import {UserTagType} from '@/api/enumerations';
import {logFailure} from '@/core/guard';
import {Persistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {singleton} from '@/core/singleton';
import {valueHolder} from '@/core/state';
import {safeSubscribe} from '@/core/streams';
import {NavigationService, Navigator} from '@/navigation/NavigationService';
import {AppRoutes, HomeRoutes} from '@/navigation/routes';
import {context} from '@/stores/context';
import {seeksOnlyNonBinary} from '@/stores/feed/lookingFor';

const SHOWN = PersistenceKeys.NonBinaryDisclaimerDisplayed;

const storageOfMember = () =>
  Persistence.shared(PersistenceScopes.Feed, context.identity.selectors.userId);

/** Tells a member who seeks only non-binary people, once, that the feed holds others as well. */
export class NonBinaryDisclaimerPopupService {
  static readonly shared = singleton(() => new NonBinaryDisclaimerPopupService());

  /** The member has scrolled past the first card. Ends with the member. */
  private readonly holder = valueHolder('shouldDisplay', false);
  readonly shouldDisplay$ = this.holder.shouldDisplay$.pipe(distinctUntilChanged());

  setShouldDisplay(value: boolean) {
    this.holder.setShouldDisplay(value);
  }

  start(subscription: Subscription) {
    const wasShown$ = combineLatest([
      context.user.tags.selectors.tags$.pipe(
        map(tags => tags.includes(UserTagType.OnboardingComplete)),
        filter(Boolean),
      ),
      context.filters.selectors.filters$.pipe(map(seeksOnlyNonBinary)),
      Navigator.shared().currentScreen.pipe(map(screen => screen === HomeRoutes.Feed)),
      this.shouldDisplay$,
    ]).pipe(
      filter(conditions => conditions.every(Boolean)),
      take(1),
      switchMap(() => storageOfMember().load(SHOWN)),
    );
    subscription.add(safeSubscribe(wasShown$, wasShown => wasShown || this.show()));
  }

  private show() {
    NavigationService.navigate(AppRoutes.NonBinaryDisclaimer);
    storageOfMember()
      .storeAsync(SHOWN, true)
      .catch(logFailure('Storing that the notice was shown'));
  }
}
