import {DROPPED} from '@/core/dropped';
import {finished} from '@/core/flux';
import {ignoreFailure} from '@/core/guard';
import {context} from '@/stores/context';
import {AuthorizationAction, type OAuthSystems} from '@/stores/identity/authorization';
import {AUTHORIZED} from '@/stores/identity/authorized';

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
  await finished(done => actions.signUpViaOAuth2(system, token, done));
  if (selectors.authorizationAction === AuthorizationAction.SignIn) {
    throw new Error(AUTHORIZED);
  }
};

/**
 * Signs in with an outside account, or makes an account for it and gives that the name known there.
 * An account that existed already rejects with "Authorized"; a name that cannot be saved is asked
 * for by the questionnaire.
 */
export const signUpWithProvider = async (
  system: OAuthSystems,
  token: string,
  name?: string | null,
) => {
  const {user, aiUserPreferences} = context;
  await makeAccount(system, token);
  if (name) {
    aiUserPreferences.actions.patch({name});
    await finished(done => user.profile.actions.patch({name}, done)).catch(ignoreFailure);
  }
};
