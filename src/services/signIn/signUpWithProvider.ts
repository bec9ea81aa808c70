import {DROPPED} from '@/core/dropped';
import {finished} from '@/core/flux';
import {context} from '@/stores/context';
import {AuthorizationAction, type OAuthSystems} from '@/stores/identity/authorization';
import {AUTHORIZED} from '@/stores/identity/authorized';
import {fillInName} from './accountFilling';
import {beginSignUp} from './unansweredSignUps';

/** While the provider was asked, the member may have come in by another way. */
export const dropIfSignedIn = () => {
  if (context.identity.selectors.userId) {
    throw DROPPED;
  }
};

/** For an account that existed it rejects with "Authorized": nothing that follows is for its member. */
export const makeAccount = async (system: OAuthSystems, token: string) => {
  const {actions, selectors} = context.identity;
  dropIfSignedIn();
  const isStillEmpty = beginSignUp(system);
  await finished(done => actions.signUpViaOAuth2(system, token, done));
  if (selectors.authorizationAction === AuthorizationAction.SignIn && !(await isStillEmpty())) {
    throw new Error(AUTHORIZED);
  }
};

/**
 * Signs in with an outside account, or makes an account for it and gives that the name known there.
 * An account that existed already rejects with "Authorized". For a new one it is done at once: the
 * questionnaire has to be prepared before its first question can be answered.
 */
export const signUpWithProvider = async (
  system: OAuthSystems,
  token: string,
  name?: string | null,
) => {
  await makeAccount(system, token);
  if (name) {
    fillInName(name);
  }
};
