import {distinctUntilChanged} from 'rxjs';
import {valueHolder} from '@/core/state';

/** Its popups wait for the waiting list's permission, which ends with the member. */
export abstract class GatedPopupService {
  private readonly gate = valueHolder('canDisplay', false);
  readonly canDisplay$ = this.gate.canDisplay$.pipe(distinctUntilChanged());

  setCanDisplay(canDisplay: boolean) {
    this.gate.setCanDisplay(canDisplay);
  }
}
