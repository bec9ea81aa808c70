import {filter, map, type Observable, of, Subject, switchMap} from 'rxjs';
import {Config} from '@/core/config';
import {singleton} from '@/core/singleton';
import {unwrap} from '@/core/streams';
import {ApplicationFocus} from '@/hooks/ApplicationFocus';
import {adTracking} from '@/platform/adTracking';

/** Older systems have no such question; the version counts as a decimal number. */
const FIRST_VERSION = 14.5;

export const isTrackingAsked = () => Number.parseFloat(adTracking.systemVersion) >= FIRST_VERSION;

/** Whether the member can be asked by the system, and what they answered. */
export class AdTrackingOffering {
  static readonly shared = singleton(() => new AdTrackingOffering());

  private readonly answers = new Subject<'accepted' | 'declined'>();
  readonly systemOfferInteracted = this.answers.asObservable();

  /** "system" each time the application comes to the front while the question can be asked. */
  readonly offer: Observable<'system' | undefined> =
    Config.shared().userTrackingRequestEnabled.pipe(
      unwrap(),
      switchMap(async isEnabled => {
        const permission = await adTracking.permission();
        adTracking.setAdvertiserTracking(permission === 'granted');
        return isEnabled && isTrackingAsked() && permission === 'undecided';
      }),
      switchMap(isPossible =>
        isPossible
          ? ApplicationFocus.shared().focusState.pipe(
              filter(state => state === 'focused'),
              map(() => 'system' as const),
            )
          : of(undefined),
      ),
    );

  /** Has the system ask when it still can, and tells everybody what the member answered. */
  async ask() {
    const isOpen = (await adTracking.permission()) === 'undecided';
    const isAllowed = (await adTracking.request()) === 'granted';
    if (isOpen && isAllowed) {
      this.acceptOffer();
    } else if (isOpen) {
      this.rejectOffer();
    }
    adTracking.setAdvertiserTracking(isAllowed);
    return isAllowed;
  }

  acceptOffer() {
    this.answers.next('accepted');
  }

  rejectOffer() {
    this.answers.next('declined');
  }
}
