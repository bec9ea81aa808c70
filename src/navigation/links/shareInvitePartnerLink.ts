import {showSomethingWentWrongAlert} from '@/components/alerts';
import {share} from '@/platform/share';
import {context} from '@/stores/context';
import {AppsFlyerDeepLinkHandler} from './AppsFlyerDeepLinkHandler';

/** A new code for each share: an older one may be with another partner already. */
const fetchCode = () =>
  new Promise<string>((resolve, reject) => {
    context.benefits.actions.getPartnerInviteCode(error => {
      const code = context.benefits.selectors.lastPartnerInviteCode;
      if (error || !code) {
        reject(error);
      } else {
        resolve(code);
      }
    });
  });

/** Shares a link that invites a partner. A code that was not shared is deleted. */
export const shareInvitePartnerLink = async () => {
  const {addPartnerInviteCodeToState, deletePartnerInviteCode} = context.benefits.actions;
  let code: string | undefined;
  try {
    code = await fetchCode();
    const userId = context.identity.selectors.userId ?? '';
    const link = await AppsFlyerDeepLinkHandler.shared().getInvitePartnerLink({code, userId});
    if (!link) {
      throw new Error('The attribution service gave no link');
    }
    if (await share(link)) {
      addPartnerInviteCodeToState({code});
      return;
    }
  } catch {
    showSomethingWentWrongAlert();
  }
  if (code) {
    deletePartnerInviteCode({code});
  }
};
