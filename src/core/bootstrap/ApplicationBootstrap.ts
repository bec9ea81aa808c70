import {
  BehaviorSubject,
  EMPTY,
  filter,
  Observable,
  pairwise,
  ReplaySubject,
  Subscription,
  share,
  startWith,
  switchMap,
  take,
} from 'rxjs';
import {clearPersistence} from '@/services/session/clearPersistence';
import {SessionService} from '@/services/session/SessionService';
import {context} from '@/stores/context';
import {ConfigResolver} from '../config';
import {guard} from '../guard';
import {singleton} from '../singleton';
import {safeSubscribe} from '../streams';
import {
  applicationFetches,
  applicationServices,
  firstSteps,
  memberFetches,
  memberResets,
  memberServices,
} from './services';

/** One that fails is logged and keeps neither the others nor the member out. */
const runAll = <Args extends unknown[]>(
  works: Record<string, (...args: Args) => unknown>,
  ...args: Args
) => {
  for (const [name, work] of Object.entries(works)) {
    guard(`Start of ${name}`, () => work(...args));
  }
};

/** Services that run while the stream is subscribed to. */
const running = (start: (subscription: Subscription) => void) =>
  new Observable<never>(() => {
    const subscription = new Subscription();
    start(subscription);
    return subscription;
  });

const applicationGroup = running(subscription => {
  runAll(applicationFetches);
  runAll(applicationServices, subscription);
});

const memberGroup = (memberId: string) =>
  running(subscription => runAll(memberServices, subscription, memberId));

/** Gets the data of whoever has signed in, or forgets that of whoever has left. */
const passMember = (previousId: string | undefined, memberId: string | undefined) => {
  SessionService.shared().resetManualDeleteRequested();
  if (memberId && previousId) {
    // Nobody signed out, so what the device keeps of the former member is still there.
    guard('Clearing after a member', () => clearPersistence(previousId));
  }
  if (!memberId || previousId) {
    runAll(memberResets);
  }
  if (previousId) {
    runAll(applicationFetches);
  }
  if (memberId) {
    runAll(memberFetches, memberId);
  }
};

/**
 * Brings the work behind the screens to life, once the configuration names the server: the services
 * of the application, then the data and the services of the signed-in member, anew for each one.
 */
export class ApplicationBootstrap {
  static readonly shared = singleton(() => new ApplicationBootstrap());

  private readonly isRunning = new BehaviorSubject(false);
  private readonly isDone = new BehaviorSubject(false);

  readonly bootstrapping = this.isRunning.asObservable();
  readonly bootstrapped = this.isDone.asObservable();

  /** Runs until the subscription ends; does nothing while it runs already. */
  start(subscription: Subscription) {
    if (this.isRunning.value) {
      return;
    }
    this.isRunning.next(true);
    subscription.add(() => {
      this.isRunning.next(false);
      this.isDone.next(false);
    });
    runAll(firstSteps, subscription);

    const hostIsKnown$ = ConfigResolver.shared()
      .paramWithPath('host')
      .pipe(
        filter(Boolean),
        take(1),
        share({connector: () => new ReplaySubject(1), resetOnComplete: false}),
      );
    const member$ = context.identity.selectors.userId$.pipe(
      startWith(undefined),
      pairwise(),
      switchMap(([previousId, memberId]) => {
        passMember(previousId, memberId);
        return memberId ? memberGroup(memberId) : EMPTY;
      }),
    );
    // In this order: one signal starts the application's services, then the member's, and then
    // the screens may show.
    subscription.add(safeSubscribe(hostIsKnown$.pipe(switchMap(() => applicationGroup))));
    subscription.add(safeSubscribe(hostIsKnown$.pipe(switchMap(() => member$))));
    subscription.add(safeSubscribe(hostIsKnown$, () => this.isDone.next(true)));
  }
}
