import {finished} from '@/core/flux';
import {ignoreFailure} from '@/core/guard';
import {context} from '@/stores/context';

/** Who was sent to sign up in this run: an address, or the name of an outside system. */
const sent = new Set<string>();

/** In doubt the profile counts as filled: the questionnaire's start overwrites preferences. */
const isProfileEmpty = async () => {
  const {actions, selectors} = context.user.profile;
  return finished(done => actions.get(done)).then(() => !selectors.name, ignoreFailure);
};

/**
 * Called before a sign-up. The answer to an earlier one may have been lost, and the account exists by
 * that: the result tells, once its member is signed in, whether they have yet to fill it.
 */
export const beginSignUp = (who: string) => {
  const wasSent = sent.has(who);
  sent.add(who);
  return async () => wasSent && Boolean(await isProfileEmpty());
};
