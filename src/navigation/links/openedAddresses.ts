import {singleton} from '@/core/singleton';
import {links} from '@/platform/links';

/** Collects from its first call on, which is before there are any streams; see `UrlWatcher`. */
export const openedAddresses = singleton(() => {
  const opened = {soFar: [] as string[], listeners: new Set<(address: string) => void>()};
  links.onOpened(address => {
    opened.soFar.push(address);
    opened.listeners.forEach(listener => listener(address));
  });
  return opened;
});
