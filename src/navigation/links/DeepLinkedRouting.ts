import {AdvertisingTag} from '@/api/enumerations';
import {Service} from '@/services/components/Service';
import {saveAdvertisingValueToPersistence} from '@/services/purchases/linkValues';
import {NotificationState} from '@/services/waitingList/notificationState';
import {parseAddress} from './address';
import {type DeepLinkListener, deepLinkManager} from './DeepLinkManager';
import {DeepLinkSegment} from './deepLinkSegments';
import {openWhenDecided} from './openWhenDecided';
import {openWhenLetIn} from './openWhenLetIn';

/** A link may name anything, also what every object inherits. */
const entryOf = <Entry>(table: Partial<Record<string, Entry>>, segment: string) =>
  Object.hasOwn(table, segment) ? table[segment] : undefined;

/**
 * The path of a link and its parts; the first is empty. Links of the web begin with "/mobile", which
 * does not count.
 */
export const parseDeepLink = (uri: string) => {
  const {path: fullPath, query} = parseAddress(uri);
  if (!fullPath) {
    return null;
  }
  const path = fullPath.replace(/^\/mobile/, '');
  return {path, components: path.split('/'), query};
};

/** Opens what a link names, as far as the waiting list allows it. */
export const lastDeepLink: DeepLinkListener = (uri, _params, notificationState) => {
  const [, segment = '', first, second] = parseDeepLink(uri)?.components ?? [];
  if (segment === DeepLinkSegment.WhiteListingDisabled) {
    saveAdvertisingValueToPersistence(AdvertisingTag.WhiteListingDisabled);
    return;
  }
  const isHeld = notificationState === NotificationState.WaitingListBlocked;
  if (!isHeld) {
    entryOf(openWhenLetIn, segment)?.(first, second);
  }
  entryOf(openWhenDecided, segment)?.(first, isHeld);
};

/** Listens to released links while the application's screens are there. */
export class DeepLinkedRouting extends Service {
  componentDidMount() {
    deepLinkManager.addDeepLinkListener(lastDeepLink);
  }

  componentWillUnmount() {
    deepLinkManager.removeDeepLinkListener();
  }
}
