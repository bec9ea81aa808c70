import {
  BehaviorSubject,
  defer,
  distinctUntilChanged,
  filter,
  type Observable,
  type Subscription,
  switchMap,
} from 'rxjs';
import {type ApiError, api} from '@/api';
import type {InviteCodeType} from '@/api/enumerations';
import {ignoreFailure, logFailure} from '@/core/guard';
import type {StoredValue} from '@/core/persistence';
import {safeSubscribe, unwrap} from '@/core/streams';
import {context} from '@/stores/context';

export type Invitation = {code?: string; userId?: string};

/** The server knows no such code or inviter, or the code is used: asking again changes nothing. */
export const isDeadInvitation = (error: unknown) => {
  const status = (error as ApiError | undefined)?.status;
  return status === 404 || status === 409;
};

/**
 * Keeps the invitation that a link brought to this device, and asks the server whether it still
 * stands: at each sign-in and after each link.
 */
export abstract class InviteLinkChecker<Data extends Invitation> {
  private readonly available = new BehaviorSubject<boolean | null>(null);
  /** Null until the server has answered about the stored invitation. */
  readonly linkAvailable$: Observable<boolean | null> = this.available.asObservable();

  private readonly trigger = new BehaviorSubject(false);

  constructor(
    private readonly type: InviteCodeType,
    private readonly stored: StoredValue<Data>,
  ) {}

  get linkAvailable() {
    return this.available.value;
  }

  setLinkAvailable(isAvailable: boolean | null) {
    this.available.next(isAvailable);
  }

  triggerCheck() {
    this.trigger.next(!this.trigger.value);
  }

  /** Takes the invitation of a link in place of the stored one, and has it checked. */
  receive(data: Data) {
    // What the server said of the former one must not pass for this one.
    this.setLinkAvailable(null);
    this.write(data).then(() => {
      // Once more, for a screen that still shows the former one.
      this.setLinkAvailable(null);
      this.triggerCheck();
    }, logFailure('Storing an invitation'));
  }

  read = () => defer(this.stored.load);
  readAsync = () => this.stored.load();
  write = (data: Data) => this.stored.store(data);
  remove = () => this.stored.remove().catch(logFailure('Removing an invitation'));

  start(subscription: Subscription) {
    const stored$ = context.identity.selectors.userId$.pipe(
      filter(Boolean),
      switchMap(() => this.trigger.pipe(distinctUntilChanged())),
      switchMap(this.read),
      unwrap(),
    );
    subscription.add(safeSubscribe(stored$, data => this.check(data)));
  }

  /** What changes in the stored invitation once it is known to stand. */
  protected abstract onAvailable(data: Data): void;

  /** A code that the member has used is available no more, and is not to be dropped for that. */
  protected isUsed(_data: Data) {
    return false;
  }

  private async check({code, userId}: Data) {
    if (!code || !userId) {
      return;
    }
    const answer = await api.benefits
      .invites(api.userId)
      .code.checkCodeAvailability({type: this.type, code, attendeeId: userId})
      .catch(ignoreFailure);
    // Meanwhile it may have been answered, replaced by another link, or removed.
    const data = await this.readAsync().catch(ignoreFailure);
    if (!answer || !data || data.code !== code) {
      return;
    }
    const isAvailable = answer.data?.isAvailable === true;
    if (isAvailable) {
      this.onAvailable(data);
    } else if (!this.isUsed(data)) {
      await this.remove();
    }
    this.setLinkAvailable(isAvailable);
  }
}
