import {Redevu, RedevuEvents} from '@/analytics';
import type {ApiError} from '@/api';
import {finished} from '@/core/flux';
import {isEmailValid, isPasswordValid} from '@/core/utilities/credentials';
import {useSignInEnd} from '@/hooks/signInEnd';
import {context} from '@/stores/context';
import {AUTHORIZED} from '@/stores/identity/authorized';
import {useCheckedField} from './useCheckedField';

const isRealAddress = async (address: string) => {
  const {actions, selectors} = context.emailAddresses;
  await finished(done => actions.validate(address, done));
  return selectors.validatedEmails[address] === true;
};

/** One form for both: an address that has an account already is signed in with the same password. */
export const useEmailSignUp = () => {
  const email = useCheckedField(isEmailValid);
  const password = useCheckedField(isPasswordValid);
  const {isRunning, start, finish} = useSignInEnd();

  const signIn = () =>
    finished(done => context.identity.actions.loginUser(email.value, password.value, done)).then(
      () => finish({message: AUTHORIZED}),
      (error: ApiError) => {
        if (error.status === 401 || error.status === 403) {
          password.setError(true);
        }
        finish(error);
      },
    );

  const signUp = () =>
    finished(done => context.identity.actions.signUp(email.value, password.value, done)).then(
      () => finish(),
      (error: ApiError) => {
        const isKnown = error.status === 400 && error.src === 'email';
        return isKnown ? signIn() : finish(error);
      },
    );

  const submit = async () => {
    if (isRunning) {
      return;
    }
    Redevu.trackEventWithoutAuthLazy(RedevuEvents.LogginMainClickNext);
    const checks = [email.check(), password.check()];
    if (checks.includes(false)) {
      return;
    }
    start();
    if (await isRealAddress(email.value)) {
      await signUp();
    } else {
      email.setError(true);
      finish(new Error('There is no such address'));
    }
  };

  return {email, password, isRunning, submit};
};
