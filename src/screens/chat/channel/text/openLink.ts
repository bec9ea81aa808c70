/*
 * Sends a link's address to whatever can open it: an exact match is tried first, then the
 * prefixes, then general validity. An address that fits none of them brings an alert and a logged
 * warning.
 */
import {showInfoAlert} from '@/components/alerts';
import {Logger, LoggerMessages, LoggerServices} from '@/core/logging';
import {urlIsValid} from '@/core/utilities/urlIsValid';
import {deepLinkManager} from '@/navigation/links/DeepLinkManager';
import {NavigationService} from '@/navigation/NavigationService';
import {links} from '@/platform/links';
import {strings} from '@/resources/strings';

const IN_APP = 'orvel:///';
const SPECIAL_OFFER = `${IN_APP}buy-premium-special-offer`;

const showLinkError = (url: string) => {
  showInfoAlert(
    strings['something-went-wrong-alert-title'],
    strings['cant-open-link-alert-message'],
  );
  Logger.shared().warn({
    service: LoggerServices.OrvelChat,
    message: LoggerMessages.LinkCannotBeOpen,
    payload: {url},
  });
};

export const openLink = (url: string, buySpecialOffer: () => void) => {
  // Has to come before the IN_APP test, because this address begins with the same prefix and would
  // otherwise go to deepLinkManager.
  if (url === SPECIAL_OFFER) {
    buySpecialOffer();
  } else if (url.startsWith(IN_APP)) {
    deepLinkManager.handleDeepLink(url, null);
  } else if (url.startsWith('mailto')) {
    // Opening is asynchronous here, so a failure arrives later and is given the same alert and
    // warning.
    links.open(url).catch(() => showLinkError(url));
  } else if (urlIsValid(url)) {
    NavigationService.navigate('WebViewModal', {url});
  } else {
    showLinkError(url);
  }
};
