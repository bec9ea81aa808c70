import {Redevu, RedevuEvents} from '@/analytics';
import type {ApiError} from '@/api';
import {DROPPED} from '@/core/dropped';
import {finished} from '@/core/flux';
import {isEmailValid, isPasswordValid} from '@/core/utilities/credentials';
import {useCheckedField} from '@/hooks/useCheckedField';
import {type SignedIn, useSignIn} from '@/hooks/useSignIn';
import {beginSignUp} from '@/services/signIn/unansweredSignUps';
import {context} from '@/stores/context';
import {beginAttempt} from '@/stores/identity/attempts';

const isRealAddress = async (address: string) => {
  const {actions, selectors} = context.emailAddresses;
  await finished(done => actions.validate(address, done));
  return selectors.validatedEmails[address] === true;
};

/** One form for both: an address that has an account already is signed in with the same password. */
export const useEmailSignUp = () => {
  const email = useCheckedField(isEmailValid);
  const password = useCheckedField(isPasswordValid);

  const signIn = async (isStillEmpty: () => Promise<boolean>): Promise<SignedIn> => {
    await finished(done => context.identity.actions.loginUser(email.value, password.value, done));
    return (await isStillEmpty()) ? 'newMember' : 'knownMember';
  };

  const signUp = () => {
    const isStillEmpty = beginSignUp(email.value);
    return finished(done =>
      context.identity.actions.signUp(email.value, password.value, done),
    ).then(
      (): SignedIn => 'newMember',
      ({status, src}: ApiError) =>
        status === 400 && src === 'email' ? signIn(isStillEmpty) : undefined,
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
