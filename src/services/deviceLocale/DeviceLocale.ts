import {defer, of} from 'rxjs';
import {singleton} from '@/core/singleton';
import {locale} from '@/platform/locale';

/** "de_DE_POSIX" names the same language and country as "de-DE". */
export const languageTagOf = (identifier: string) =>
  (/^[a-z]{2}_[A-Z]{2}/.exec(identifier)?.[0] ?? identifier).replace('_', '-');

export class DeviceLocale {
  static readonly shared = singleton(() => new DeviceLocale());

  /** The device's language tag, such as "en-US", read at each subscription. */
  readonly language = defer(() => of(languageTagOf(locale.identifier())));
}
