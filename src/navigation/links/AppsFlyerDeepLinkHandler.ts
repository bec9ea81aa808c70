/*
 * Routes attribution reports to the services that act on them, and builds invitation links for the
 * other direction. handleDynamicLink is the entry: it logs each report, drops unsuccessful ones
 * and passes the rest to the handler for opened links or the one for installations. Those start an
 * invitation, open a dialog or save a value for purchases. Links made by buildLink carry the names
 * that both handlers read back.
 */
import {api} from '@/api';
import {AdvertisingTag, PromoCodeType} from '@/api/enumerations';
import {Logger, LoggerMessages, LoggerServices} from '@/core/logging';
import {singleton} from '@/core/singleton';
import {within} from '@/core/within';
import {attribution} from '@/platform/attribution';
import {handleInvitePartnerDeepLink} from '@/services/partners/handleInvitePartnerDeepLink';
import {
  saveAdvertisingValueToPersistence,
  savePromoCodeValueToPersistence,
} from '@/services/purchases/linkValues';
import {handleInviteStudentDeepLink} from '@/services/students/handleInviteStudentDeepLink';
import {context} from '@/stores/context';
import {
  AppsFlyerDeepLink,
  type AttributionReport,
  CAMPAIGN,
  CHANNEL,
  isBroughtByLink,
  OG_TITLE,
  TEMPLATE_ID,
} from './attributionLinks';
import {handleDialogsDeepLink} from './handleDialogsDeepLink';

/**
 * In milliseconds; after that buildLink's promise rejects, so callers have to handle a failure.
 */
const LONGEST_WAIT_FOR_LINK = 3000;

type ReportData = NonNullable<AttributionReport['data']>;
type Invitation = {code: string; userId: string};
type LinkParameters = {deep_link_value: AppsFlyerDeepLink; [name: string]: unknown};

const isFreePremiumCampaign = ({media_source}: ReportData) => {
  const {freePremiumCampaign = ''} = context.config.store.getState();
  // Ignores case, so "LOCAL_events" matches a configured "Local_Events". A report without a
  // media_source never matches.
  return Boolean(media_source) && media_source?.toLowerCase() === freePremiumCampaign.toLowerCase();
};

/** An invite code lets its bearer in, so it stays out of the log. */
export const logDynamicLink = ({data, ...report}: AttributionReport) => {
  // The undefined comes after the spread and so replaces the code in the logged copy; the report
  // being handled keeps it.
  Logger.shared().info({
    service: 'AppsFlyerDeepLinkHandler',
    message: 'deeplink-link-info',
    payload: {dynamicLink: {...report, data: {...data, code: undefined}}},
  });
};

const logPurpose = (message: string) => (deepLinkValue?: string) =>
  Logger.shared().log({
    service: LoggerServices.AppsFlyerDeepLinking,
    message,
    payload: {deepLinkValue},
  });
export const logDeepLink = logPurpose(LoggerMessages.HandleDeepLink);
export const logConversionLink = logPurpose(LoggerMessages.HandleConversionLink);

/** Acts on what the attribution service reports of links, and makes the links that members share. */
export class AppsFlyerDeepLinkHandler {
  static readonly shared = singleton(() => new AppsFlyerDeepLinkHandler());

  /**
   * An arrow property, so it keeps its instance when handed over as a bare callback.
   */
  handleDynamicLink = (given: AttributionReport) => {
    // Without a campaign the service may report null, in the middle of its own work.
    const report = {...given, data: given.data ?? undefined};
    // Stands before the status check, so failed reports are logged too.
    logDynamicLink(report);
    if (report.status !== 'success') {
      return;
    }
    // An opened link takes precedence: a report that has this value is never handled as an
    // installation as well.
    if (report.data?.deep_link_value) {
      this.handleDeepLink(report);
    } else if (isBroughtByLink(report.data)) {
      this.handleConversionLink(report);
    }
  };

  /** A link that opened the application. */
  handleDeepLink({data = {}}: AttributionReport) {
    const {deep_link_value: purpose = '', code, userId} = data;
    switch (purpose) {
      case AppsFlyerDeepLink.Dialogs:
        handleDialogsDeepLink(userId);
        break;
      case AppsFlyerDeepLink.InvitePartner:
        handleInvitePartnerDeepLink(code, userId);
        break;
      case AppsFlyerDeepLink.InviteStudent:
        handleInviteStudentDeepLink(code, userId);
        break;
      case AdvertisingTag.AiBotFlow:
      case AdvertisingTag.WhiteListingDisabled:
        saveAdvertisingValueToPersistence(purpose);
        break;
      case AppsFlyerDeepLink.LocalEventDeepLink:
        savePromoCodeValueToPersistence(PromoCodeType.OneMonthSubscription);
        break;
      default:
        // An unknown value counts as a promo code only if it comes from the configured campaign:
        // "summer" from "LOCAL_events" is saved, from "other" it is ignored.
        if (isFreePremiumCampaign(data)) {
          savePromoCodeValueToPersistence(purpose);
        }
    }
    logDeepLink(purpose);
  }

  /** A link that led to the installation. Unlike above, a campaign's value is no promo code here. */
  handleConversionLink({data = {}}: AttributionReport) {
    // Installations are told apart by route, not by deep_link_value. Dialogs has no case here, so
    // such a route opens nothing.
    const {route, code, userId} = data;
    switch (route) {
      case AppsFlyerDeepLink.InvitePartner:
        handleInvitePartnerDeepLink(code, userId);
        break;
      case AppsFlyerDeepLink.InviteStudent:
        handleInviteStudentDeepLink(code, userId);
        break;
      case AppsFlyerDeepLink.LocalEventDeepLink:
        savePromoCodeValueToPersistence(PromoCodeType.OneMonthSubscription);
        break;
      case AdvertisingTag.AiBotFlow:
        saveAdvertisingValueToPersistence(route);
        break;
      default:
        // The route may be absent, and then there is nothing to save.
        if (route && isFreePremiumCampaign(data)) {
          saveAdvertisingValueToPersistence(route);
        }
    }
    logConversionLink(route);
  }

  getInvitePartnerLink = (invitation: Invitation) =>
    this.buildLink({
      params: {deep_link_value: AppsFlyerDeepLink.InvitePartner, ...invitation},
    });

  /**
   * The configured parameters are read at each call and spread last, so they win over an equal
   * name in the invitation.
   */
  getInviteStudentLink = (invitation: Invitation) =>
    this.buildLink({
      params: {
        deep_link_value: AppsFlyerDeepLink.InviteStudent,
        ...invitation,
        ...context.config.store.getState().inviteStudentLinkParams,
      },
    });

  buildLink({params: {deep_link_value, ...further}}: {params: LinkParameters}) {
    // The purpose is written twice, since handleDeepLink reads deep_link_value and
    // handleConversionLink reads route. Names set after the spread win over the caller's; only the
    // title can be given from outside, and an empty one falls back to OG_TITLE.
    const link = attribution.inviteLink({
      templateId: TEMPLATE_ID,
      channel: CHANNEL,
      campaign: CAMPAIGN,
      customerId: api.userId,
      parameters: {
        ...further,
        deep_link_value,
        route: deep_link_value,
        af_force_deeplink: true,
        af_og_title: further.af_og_title || OG_TITLE,
        af_dp: 'orvel://',
      },
    });
    // The service's library may call neither of its callbacks.
    return within(LONGEST_WAIT_FOR_LINK, link);
  }
}
