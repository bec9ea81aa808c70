import isEqual from 'fast-deep-equal';
import {
  combineLatest,
  distinctUntilChanged,
  map,
  type Observable,
  of,
  ReplaySubject,
  share,
  switchMap,
  take,
} from 'rxjs';
import {operatingSystem} from '@/platform/device';
import {DeviceLocale} from '@/services/deviceLocale/DeviceLocale';
import {context} from '@/stores/context';
import {singleton} from '../singleton';
import {type ConfigTree, processConfig, valueByPath} from './conditions';

/** The configuration as it applies to this device and the signed-in member. */
export class ConfigResolver {
  static readonly shared = singleton(() => new ConfigResolver());

  /** An empty record until the first load; then anew whenever the tree or the member changes. */
  readonly config: Observable<ConfigTree> = combineLatest({
    tree: context.config.store.rxState(),
    tags: this.memberList('tags$'),
    vowels: this.memberList('vowels$'),
    // The application restarts when the language changes.
    language: DeviceLocale.shared().language.pipe(take(1)),
  }).pipe(
    map(({tree, tags, vowels, language}) =>
      processConfig(tree, {
        platform: operatingSystem(),
        language: language.slice(0, 2),
        tags,
        vowels,
      }),
    ),
    share({connector: () => new ReplaySubject(1), resetOnRefCountZero: false}),
  );

  /**
   * The value at a dotted path or a list of its parts, and each change of it. Before the first load
   * that is undefined: whoever needs a value waits for one.
   */
  paramWithPath<T = unknown>(path: string | readonly string[]): Observable<T | undefined> {
    const dotted = typeof path === 'string' ? path : path.join('.');
    return this.config.pipe(
      map(tree => valueByPath(tree, dotted) as T | undefined),
      distinctUntilChanged(),
    );
  }

  /** One of the member's lists; empty while nobody is signed in. */
  private memberList(name: 'tags$' | 'vowels$'): Observable<readonly string[]> {
    return context.identity.selectors.userId$.pipe(
      switchMap(id => (id ? context.user.tags.selectors[name] : of<string[]>([]))),
      distinctUntilChanged(isEqual),
    );
  }
}
