import {concatMap, map} from 'rxjs';
import {Persistence} from '@/core/persistence';
import {singleton} from '@/core/singleton';
import {safeSubscribe} from '@/core/streams';
import {context} from '@/stores/context';

const KEY = 'developer-mode';

/** Shows the developer tools. The device keeps the choice for the next start. */
export class DeveloperMode {
  static readonly shared = singleton(() => new DeveloperMode());

  private readonly persistence = Persistence.shared('application');

  switch() {
    const change = this.persistence.load(KEY).pipe(
      map(isOn => !isOn),
      concatMap(isOn => this.persistence.store(KEY, isOn).pipe(map(() => isOn))),
    );
    safeSubscribe(change, isOn => context.config.actions.setOne('developerModeEnabled', isOn));
  }
}
