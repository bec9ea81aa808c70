import {BehaviorSubject, concat, defer, ignoreElements, type Observable, take} from 'rxjs';
import type {Position} from '@/api/namespaces/location';
import {singleton} from '@/core/singleton';
import {locate} from './locate';

/** Undefined until it was looked up, null when that gave no country. */
type Located = Position | null | undefined;

/** The country and city of the device, looked up once in a run of the application. */
export class DeviceLocation {
  static readonly shared = singleton(() => new DeviceLocation());

  private readonly deviceLocationSubject = new BehaviorSubject<Located>(undefined);

  /** The state so far, then that after the lookup and every later change. */
  readonly deviceLocation$: Observable<Located> = defer(() =>
    concat(this.deviceLocationSubject.pipe(take(1)), this.initialize(), this.deviceLocationSubject),
  );

  private initialize() {
    return defer(async () => {
      if (this.deviceLocationSubject.value === undefined) {
        await this.lookUp();
      }
    }).pipe(ignoreElements());
  }

  private async lookUp() {
    const position = await locate().catch(() => null);
    this.deviceLocationSubject.next(position?.country ? {...position} : null);
  }
}
