/*
 * Signs members in with Google through one of two flows: the credential manager on Android when
 * options are given and do not switch it off, else the classic one. Both let the member choose an
 * account and pass its token to signUp, which asks the server. When the credential manager has no
 * usable account, the attempt carries on with the classic flow. Failures are rethrown to the
 * subscriber, and those that are neither a cancellation, a dropped attempt nor an existing account
 * also go through giveUp.
 */
import {defer} from 'rxjs';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {staticConfig} from '@/core/config';
import {isDropped} from '@/core/dropped';
import {ignoreFailure} from '@/core/guard';
import {GoogleMessages, Logger, LoggerServices} from '@/core/logging';
import {singleton} from '@/core/singleton';
import {isAndroid} from '@/platform/device';
import {classicGoogleSignIn, ErrorStatusCodes, SignInWithGoogle} from '@/platform/googleSignIn';
import type {GoogleAccount, GoogleSignInFlow} from '@/platform/googleSignIn/types';
import {isAuthorized} from '@/stores/identity/authorized';
import {signUpWithProvider} from './signUpWithProvider';

/**
 * No options at all means the classic flow. Inside them only an explicit false for newFlowEnabled
 * does, so {popUpMode: true} takes the credential manager.
 */
export type GoogleOptions = {
  popUpMode?: boolean;
  filterByAuthorizedAccounts?: boolean;
  newFlowEnabled?: boolean;
};

type Failure = {code?: unknown; status?: unknown; message?: unknown};

const API = 'https://www.googleapis.com';
/**
 * Only the classic flow is configured with these.
 */
const SCOPES = ['userinfo.email', 'userinfo.profile', 'user.birthday.read'];

/** The device has no Google account that its credential manager could offer. */
const UNUSABLE: unknown[] = [
  ErrorStatusCodes.NO_CREDENTIAL,
  ErrorStatusCodes.UNEXPECTED_TYPE_OF_CREDENTIAL,
];

const chooseAccount = async (flow: GoogleSignInFlow) => {
  await flow.hasPlayServices();
  // Else Google takes the last account without asking.
  await flow.signOut();
  return flow.signIn();
};

const log = (message: string, error: unknown) => {
  // The other fields of a failed request hold the token.
  const {code, status, message: text} = (error ?? {}) as Failure;
  // An error of null or undefined is logged with three undefined fields instead of throwing here.
  Logger.shared().log({
    service: LoggerServices.GoogleSignUp,
    message,
    payload: {error: {code, status, message: text}},
  });
};

/** Signs members in with their Google account. */
export class GoogleAuth {
  static readonly shared = singleton(() => new GoogleAuth());

  /**
   * Field initializers run before the constructor body, which already needs the id.
   */
  private readonly webClientId = staticConfig.config.google.clientId;

  /**
   * The classic flow is configured once, with the instance; the credential manager at each
   * attempt, since its options can differ.
   */
  constructor() {
    classicGoogleSignIn.configure({
      webClientId: this.webClientId,
      scopes: SCOPES.map(scope => `${API}/auth/${scope}`),
    });
  }

  /** Emits once for a new account; one that exists fails with "Authorized" and is signed in. */
  auth = (options?: GoogleOptions) =>
    defer(() =>
      isAndroid && options && options.newFlowEnabled !== false
        ? this.authWithCredentialManager(options)
        : this.authLegacy(),
    );

  authLegacy = async () => {
    // The catch covers the choice only. Failures of the sign-up are handled in signUp and would
    // otherwise be reported twice.
    const account = await chooseAccount(classicGoogleSignIn).catch(error => {
      if (error?.code !== ErrorStatusCodes.USER_CANCELED) {
        this.giveUp(classicGoogleSignIn, () => this.logGoogleError(error));
      }
      throw error;
    });
    await this.signUp(account, classicGoogleSignIn);
  };

  makeAuthRequest = ({idToken, name}: {idToken: string; name?: string | null}) =>
    signUpWithProvider('google', idToken, name);

  logOauthError = (error: unknown, isNewFlow = false) =>
    log(
      isNewFlow
        ? GoogleMessages.GoogleCredentialsManagerFlowOauthError
        : GoogleMessages.GoogleOauthError,
      error,
    );

  logGoogleError = (error: unknown, isNewFlow = false) =>
    log(
      isNewFlow ? GoogleMessages.GoogleCredentialsManagerFlowError : GoogleMessages.GoogleError,
      error,
    );

  private async authWithCredentialManager({
    popUpMode = false,
    filterByAuthorizedAccounts = false,
  }: GoogleOptions) {
    let account: GoogleAccount;
    try {
      await SignInWithGoogle.configure({
        webClientId: this.webClientId,
        popUpMode,
        filterByAuthorizedAccounts,
      });
      account = await chooseAccount(SignInWithGoogle);
    } catch (error) {
      const {code} = error as Failure;
      // Logged without an alert, because the member still gets a chance with the classic flow. A
      // failed signOut must not stop that, so it is ignored.
      if (UNUSABLE.includes(code)) {
        this.logGoogleError(error, true);
        await SignInWithGoogle.signOut().catch(ignoreFailure);
        // Called from within the catch, so a failure of the classic flow goes straight to the
        // caller and is not handled here again.
        return this.authLegacy();
      }
      if (code !== ErrorStatusCodes.USER_CANCELED) {
        this.giveUp(SignInWithGoogle, () => this.logGoogleError(error, true));
      }
      throw error;
    }
    // Outside the try, so that a refusal by the server is not taken for a failure of the
    // credential manager.
    return this.signUp(account, SignInWithGoogle);
  }

  private async signUp({idToken, givenName}: GoogleAccount, flow: GoogleSignInFlow) {
    try {
      await this.makeAuthRequest({idToken, name: givenName});
    } catch (error) {
      // An existing account is signed in already and a dropped attempt needs no report, so both
      // are only rethrown.
      if (!isAuthorized(error) && !isDropped(error)) {
        this.giveUp(flow, () => this.logOauthError(error, flow === SignInWithGoogle));
      }
      throw error;
    }
  }

  private giveUp(flow: GoogleSignInFlow, logFailure: () => void) {
    showSomethingWentWrongAlert();
    logFailure();
    // Not awaited: the caller rethrows its own error at once, and a failing signOut neither delays
    // nor replaces it.
    flow.signOut().catch(ignoreFailure);
  }
}
