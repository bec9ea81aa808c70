import {buildSettings} from '@/core/config/buildSettings';

/** What a link of the attribution service is for. */
export const AppsFlyerDeepLink = {
  Dialogs: 'dialogs',
  InvitePartner: 'invite-partner',
  InviteStudent: 'invite-student',
  LocalEventDeepLink: 'ledl',
} as const;
export type AppsFlyerDeepLink = (typeof AppsFlyerDeepLink)[keyof typeof AppsFlyerDeepLink];

export const TEMPLATE_ID = buildSettings.inviteTemplateId;
export const APP_HOST = buildSettings.appHost;
export const CAMPAIGN = 'Deeplink';
export const CHANNEL = 'deeplink';
/** What a shared link is called where it is previewed. */
export const OG_TITLE = 'Orvel';

export type AttributionReport = {
  status?: string;
  data?: {
    deep_link_value?: string;
    route?: string;
    af_status?: string;
    /** A boolean, or its JSON text. */
    is_first_launch?: unknown;
    media_source?: string;
    code?: string;
    userId?: string;
  };
};

/** The first start after an installation that a link or campaign brought. */
export const isBroughtByLink = ({af_status, is_first_launch}: AttributionReport['data'] = {}) =>
  af_status === 'Non-organic' && String(is_first_launch) === 'true';
