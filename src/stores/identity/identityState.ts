import type {AuthorizationAction, AuthorizationMethod} from './authorization';

export type IdentityState = {
  /** The signed-in member; absent while there is none. */
  id?: string;
  email?: string;
  /** The session token. */
  token?: string;
  authorizationMethod?: AuthorizationMethod;
  authorizationAction?: AuthorizationAction;
  /** An account that the device holds while nobody is signed in. */
  demoUserId?: string;
  demoUserToken?: string;
};

export type DemoAccount = Pick<IdentityState, 'demoUserId' | 'demoUserToken'>;

export const initialIdentityState = (): IdentityState => ({});

export const withIdentity = (
  state: IdentityState,
  change: Partial<IdentityState> | undefined,
): Partial<IdentityState> => change ?? state;

/** Absent values count too: they say that there is no demo account any more. */
export const withDemoAccount = (
  state: IdentityState,
  account: DemoAccount | undefined,
): Partial<IdentityState> =>
  account ? {demoUserId: account.demoUserId, demoUserToken: account.demoUserToken} : state;
