import {finished} from '@/core/flux';
import {ignoreFailure} from '@/core/guard';
import {context} from '@/stores/context';
import type {OAuthSystems} from '@/stores/identity/authorization';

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
  const {identity, user, aiUserPreferences} = context;
  await finished(done => identity.actions.signUpViaOAuth2(system, token, done));
  if (name) {
    aiUserPreferences.actions.patch({name});
    await finished(done => user.profile.actions.patch({name}, done)).catch(ignoreFailure);
  }
};
