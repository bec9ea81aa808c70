import {type ApiError, api, authorizationOf, axiosErrorAdapter} from '@/api';
import {basicAuthorizationOf} from '@/api/basicAuthorizationOf';
import {DROPPED, isDropped} from '@/core/dropped';
import type {Dispatch} from '@/core/flux';
import {context} from '../context';
import {beginAttempt, endAttempts} from './attempts';
import {
  AuthorizationAction,
  AuthorizationMethod,
  type OAuthSystems,
  oauthSystems,
} from './authorization';
import {AUTHORIZED} from './authorized';
import type {DemoAccount, IdentityState} from './identityState';

type Identified = Dispatch<Partial<IdentityState> | undefined, ApiError>;
type Answer = Awaited<ReturnType<ReturnType<typeof api.identity>['get']>>;

/** From here on requests go out for this member. */
const openSession = (
  {data, headers}: Answer,
  authorizationMethod: AuthorizationMethod,
  token: string = headers['x-token'],
): Partial<IdentityState> => {
  const id = String(data?.id ?? '');
  if (!id || !token) {
    throw new Error('The answer names no session');
  }
  api.setCredentials(id, token);
  return {
    ...data,
    id,
    token,
    authorizationMethod,
    authorizationAction: authorizationMethod.split(':')[0] as AuthorizationAction,
  };
};

/** Hands on the answers to one attempt; refusals too, because a further request may follow them. */
const followAttempt = () => {
  const isWanted = beginAttempt();
  return async (request: Promise<Answer>) => {
    await Promise.allSettled([request]);
    if (!isWanted()) {
      throw DROPPED;
    }
    return request;
  };
};

const withSession = async (request: Promise<Answer>, method: AuthorizationMethod, token?: string) =>
  openSession(await followAttempt()(request), method, token);

const failed = (dispatch: Identified) => (error: unknown) =>
  isDropped(error) ? dispatch.end('dropped') : dispatch(undefined, axiosErrorAdapter(error));

const signingIn = new Map<string, Promise<Partial<IdentityState>>>();

/** At the start a service and the loading screen both try the stored token; one request serves them. */
const signInWith = (token: string) => {
  const request = () => api.identity(authorizationOf(token)).getInsistently();
  const running =
    signingIn.get(token) ??
    withSession(request(), AuthorizationMethod.SignInToken, token).finally(() =>
      signingIn.delete(token),
    );
  signingIn.set(token, running);
  return running;
};

export const createIdentityActions = () => ({
  /** With a session token, or with the token of a password-reset link. */
  auth: (token: string) => (dispatch: Identified) => {
    signInWith(token).then(dispatch, failed(dispatch));
  },

  signUp: (email: string, password: string) => (dispatch: Identified) => {
    const address = email.trim();
    const request = api
      .identity(basicAuthorizationOf(address, password))
      .put({email: address, password});
    withSession(request, AuthorizationMethod.SignUpPassword).then(dispatch, failed(dispatch));
  },

  loginUser: (email: string, password: string) => (dispatch: Identified) => {
    const request = api.identity(basicAuthorizationOf(email.trim(), password)).get();
    withSession(request, AuthorizationMethod.SignInPassword).then(dispatch, failed(dispatch));
  },

  /**
   * Signs in with an outside account, or signs it up when that fails. An existing account completes
   * with the error "Authorized" although its member is signed in: callers tell by it that no
   * questionnaire follows.
   */
  signUpViaOAuth2: (system: OAuthSystems, providerToken: string) => (dispatch: Identified) => {
    const identity = api.identity(authorizationOf(providerToken, oauthSystems[system]));
    const answerOf = followAttempt();
    const signUp = () =>
      answerOf(identity.put({email: `${system}://${providerToken}`})).then(answer =>
        dispatch(openSession(answer, `${AuthorizationAction.SignUp}:${system}`)),
      );
    answerOf(identity.get())
      .then(
        // An account that the server knows is never made anew, whatever is wrong with the answer.
        answer =>
          dispatch.success(openSession(answer, `${AuthorizationAction.SignIn}:${system}`), {
            message: AUTHORIZED,
          }),
        error => (isDropped(error) ? Promise.reject(error) : signUp()),
      )
      .catch(failed(dispatch));
  },

  signInViaOAuth2: (system: OAuthSystems, providerToken: string) => (dispatch: Identified) => {
    const request = api.identity(authorizationOf(providerToken, oauthSystems[system])).get();
    withSession(request, `${AuthorizationAction.SignIn}:${system}`).then(
      dispatch,
      failed(dispatch),
    );
  },

  /** Changes the address or the password. */
  patch: (fields: {email?: string; password?: string}) => (dispatch: Identified) => {
    const change = fields.email === undefined ? fields : {...fields, email: fields.email.trim()};
    api
      .identity(api.authHeaders.authorization ?? '')
      .patch(change)
      .then(({headers}) => {
        const token = headers['x-token'];
        dispatch({
          ...(change.email !== undefined && {email: change.email}),
          ...(token && {token}),
        });
      }, failed(dispatch));
  },

  signOut: () => (dispatch: Dispatch<void>) => {
    endAttempts();
    api.clearCredentials();
    dispatch();
  },

  /** Sends a mail with a link that resets the password. */
  recover: (email: string) => (dispatch: Dispatch<void, ApiError>) => {
    api
      .reminders()
      .password.post({type: 'password', email})
      .then(
        () => dispatch(),
        error => dispatch(undefined, axiosErrorAdapter(error)),
      );
  },

  actualize: (record: Partial<IdentityState>) => (dispatch: Identified) => {
    if (record.token) {
      api.setToken(record.token);
    }
    if (record.id) {
      api.setUserId(record.id);
    }
    dispatch(record);
  },

  createDemoUser: () => (dispatch: Dispatch<DemoAccount | undefined, ApiError>) => {
    api.demo.identity.post().then(
      ({data}) => dispatch({demoUserId: String(data.userId), demoUserToken: data.token}),
      error => dispatch(undefined, axiosErrorAdapter(error)),
    );
  },

  deleteDemoUser: () => (dispatch: Dispatch<DemoAccount | undefined, ApiError>) => {
    const {demoUserId = '', demoUserToken = ''} = context.identity.selectors;
    api
      .user(demoUserId)
      .delete({authorization: authorizationOf(demoUserToken)})
      .then(
        () => dispatch({demoUserId: undefined, demoUserToken: undefined}),
        error => dispatch(undefined, axiosErrorAdapter(error)),
      );
  },

  initDemoUser: (account?: DemoAccount) => (dispatch: Dispatch<DemoAccount>) =>
    dispatch({demoUserId: account?.demoUserId, demoUserToken: account?.demoUserToken}),
});
