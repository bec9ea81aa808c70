import {Redevu, RedevuEvents} from '@/analytics';
import type {ApiError} from '@/api';
import {DROPPED} from '@/core/dropped';
import {finished} from '@/core/flux';
import {ignoreFailure} from '@/core/guard';
import {isEmailValid, isPasswordValid} from '@/core/utilities/credentials';
import {useCheckedField} from '@/hooks/useCheckedField';
import {type SignedIn, useSignIn} from '@/hooks/useSignIn';
import {context} from '@/stores/context';
import {beginAttempt} from '@/stores/identity/attempts';

const isRealAddress = async (address: string) => {
  const {actions, selectors} = context.emailAddresses;
  await finished(done => actions.validate(address, done));
  return selectors.validatedEmails[address] === true;
};

/** In doubt the profile counts as filled: the questionnaire's start overwrites preferences. */
const isProfileEmpty = () => {
  const {actions, selectors} = context.user.profile;
  return finished(done => actions.get(done)).then(() => !selectors.name, ignoreFailure);
};

/** Addresses that were sent to sign up. One whose answer was lost may have an account by that. */
const sent = new Set<string>();

/** One form for both: an address that has an account already is signed in with the same password. */
export const useEmailSignUp = () => {
  const email = useCheckedField(isEmailValid);
  const password = useCheckedField(isPasswordValid);

  const signIn = async (wasSent: boolean): Promise<SignedIn> => {
    await finished(done => context.identity.actions.loginUser(email.value, password.value, done));
    return wasSent && (await isProfileEmpty()) ? 'newMember' : 'knownMember';
  };

  const signUp = () => {
    const wasSent = sent.has(email.value);
    sent.add(email.value);
    return finished(done =>
      context.identity.actions.signUp(email.value, password.value, done),
    ).then(
      (): SignedIn => 'newMember',
      ({status, src}: ApiError) =>
        status === 400 && src === 'email' ? signIn(wasSent) : undefined,
    );
  };

  const {run, isRunning} = useSignIn(
    async () => {
      const isWanted = beginAttempt();
      const isReal = await isRealAddress(email.value);
      if (!isWanted()) {
        throw DROPPED;
      }
      if (isReal) {
        return signUp();
      }
      email.setError(true);
      return undefined;
    },
    error => {
      const {status} = error as ApiError;
      if (status === 401 || status === 403) {
        password.setError(true);
      }
    },
  );

  const submit = () => {
    if (isRunning) {
      return;
    }
    Redevu.trackEventWithoutAuthLazy(RedevuEvents.LogginMainClickNext);
    const checks = [email.check(), password.check()];
    if (!checks.includes(false)) {
      run();
    }
  };

  return {email, password, isRunning, submit};
};
