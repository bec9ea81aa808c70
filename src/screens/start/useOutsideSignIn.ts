import {useState} from 'react';
import {firstValueFrom, Subject} from 'rxjs';
import {type SignedIn, useSignIn} from '@/hooks/useSignIn';
import {isAuthorized} from '@/stores/identity/authorized';

const signedInAfter = (error: unknown): SignedIn => {
  if (isAuthorized(error)) {
    return 'knownMember';
  }
  return error ? undefined : 'newMember';
};

/** Follows what the buttons of the outside systems report of their sign-in. */
export const useOutsideSignIn = () => {
  const [ends] = useState(() => new Subject<SignedIn>());
  const {run, isRunning} = useSignIn(() => firstValueFrom(ends));
  return {
    isAuthRunning: isRunning,
    onAuthStart: run,
    onAuthFinish: (error?: unknown) => ends.next(signedInAfter(error)),
  };
};
