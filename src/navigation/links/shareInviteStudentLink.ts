import {showSomethingWentWrongAlert} from '@/components/alerts';
import {isDropped} from '@/core/dropped';
import {finished} from '@/core/flux';
import {share} from '@/platform/share';
import {context} from '@/stores/context';
import {AppsFlyerDeepLinkHandler} from './AppsFlyerDeepLinkHandler';

/** A new code for each share: an older one may be used up. */
const makeLink = async () => {
  await finished(context.benefits.actions.getStudentInviteCode);
  const code = context.benefits.selectors.lastStudentInviteCode;
  const userId = context.identity.selectors.userId ?? '';
  const link =
    code && (await AppsFlyerDeepLinkHandler.shared().getInviteStudentLink({code, userId}));
  if (!link) {
    throw new Error('There is no link to share');
  }
  return link;
};

let isMakingLink = false;

/**
 * Shares a link that invites a fellow student; `onShared` runs when the share sheet has closed. A
 * second call before the sheet opens does nothing.
 */
export const shareInviteStudentLink = async (onShared?: () => void) => {
  if (isMakingLink) {
    return;
  }
  isMakingLink = true;
  try {
    const link = await makeLink().finally(() => {
      isMakingLink = false;
    });
    await share(link);
  } catch (error) {
    if (!isDropped(error)) {
      showSomethingWentWrongAlert();
    }
    return;
  }
  onShared?.();
};
