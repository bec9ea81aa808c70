import {requireOptionalNativeModule} from 'expo';
import {buildSettings} from '@/core/config/buildSettings';
import {isIOS} from './device';

/**
 * The outside services that this build has its keys for. Without them a library is not linked
 * (app.config.ts) and must not even be imported: on phones a module that throws while it loads ends
 * the application, whatever `catch` stands around it.
 */
export const hasService = {
  firebase: isIOS ? buildSettings.hasFirebasePlist : buildSettings.hasFirebaseJson,
  /** Its entitlement comes with the team. */
  appleSignIn: isIOS && Boolean(buildSettings.appleTeamId),
  googleSignIn: Boolean(isIOS ? buildSettings.googleIosClientId : buildSettings.googleClientId),
  facebookSignIn: Boolean(buildSettings.facebookAppId),
  /** Their widget shares a group with the application, which comes with the team. */
  liveActivities: isIOS && Boolean(buildSettings.appleTeamId && buildSettings.iosAppGroup),
  consent: Boolean(buildSettings.consentId && requireOptionalNativeModule('OrvelConsent')),
};
