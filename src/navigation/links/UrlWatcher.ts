import {defer, from, merge, type Observable, Subject} from 'rxjs';
import {singleton} from '@/core/singleton';
import {openedAddresses} from './openedAddresses';

/**
 * Every address that opened the application, in order, for handlers that may come late: some start
 * only with a member. At a sign-out the addresses are forgotten, or an old link would open for the
 * next one.
 */
export class UrlWatcher {
  static readonly shared = singleton(() => new UrlWatcher());

  private readonly opened = new Subject<string>();
  private readonly addresses = openedAddresses();

  readonly url: Observable<string> = defer(() =>
    merge(from([...this.addresses.soFar]), this.opened),
  );

  constructor() {
    this.addresses.listeners.add(address => this.opened.next(address));
  }

  forget() {
    this.addresses.soFar = [];
  }
}
