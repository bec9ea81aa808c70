import {defer, from, merge, type Observable, Subject} from 'rxjs';
import {singleton} from '@/core/singleton';
import {links} from '@/platform/links';

/**
 * Every address that opened the application, in order, for handlers that may come late: some start
 * only with a member. At a sign-out the addresses are forgotten, or an old link would open for the
 * next one.
 */
export class UrlWatcher {
  static readonly shared = singleton(() => new UrlWatcher());

  private readonly opened = new Subject<string>();
  private addresses: string[] = [];

  readonly url: Observable<string> = defer(() => merge(from([...this.addresses]), this.opened));

  constructor() {
    links.onOpened(address => {
      this.addresses.push(address);
      this.opened.next(address);
    });
  }

  forget() {
    this.addresses = [];
  }
}
