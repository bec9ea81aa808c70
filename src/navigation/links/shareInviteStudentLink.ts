import {showSomethingWentWrongAlert} from '@/components/alerts';
import {finished} from '@/core/flux';
import {ignoreFailure} from '@/core/guard';
import {share} from '@/platform/share';
import {context} from '@/stores/context';
import {AppsFlyerDeepLinkHandler} from './AppsFlyerDeepLinkHandler';

/** Shares a link that invites a fellow student; `onShared` runs when the share sheet has closed. */
export const shareInviteStudentLink = async (onShared?: () => void) => {
  try {
    // Without a new code the one of an earlier share still invites.
    await finished(context.benefits.actions.getStudentInviteCode).catch(ignoreFailure);
    const code = context.benefits.selectors.lastStudentInviteCode ?? '';
    const userId = context.identity.selectors.userId ?? '';
    const link =
      code && (await AppsFlyerDeepLinkHandler.shared().getInviteStudentLink({code, userId}));
    if (!link) {
      throw new Error('There is no link to share');
    }
    await share(link);
  } catch {
    showSomethingWentWrongAlert();
    return;
  }
  onShared?.();
};
