import {buildSettings} from '@/core/config/buildSettings';
import {clientDefaults} from '@/core/config/clientDefaults';

/** The product's web site; links to profiles begin with it. */
export const APP_DOMAIN = buildSettings.appDomain || clientDefaults.endpoints['web-host'];

/** What follows it in a link to a profile, before the member's id. */
export const USER_PROFILE_QUERY_PREFIX = '?userId=';
