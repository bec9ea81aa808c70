import {BehaviorSubject, distinctUntilChanged} from 'rxjs';

/** A service that the feed's search waits for. The gate is shut again when the member leaves. */
export class SearchGate {
  private readonly isOpen = new BehaviorSubject(false);
  readonly couldMakeSearchRequest$ = this.isOpen.pipe(distinctUntilChanged());

  get couldMakeSearchRequest() {
    return this.isOpen.value;
  }

  setCouldMakeSearchRequest(isOpen: boolean) {
    this.isOpen.next(isOpen);
  }
}
