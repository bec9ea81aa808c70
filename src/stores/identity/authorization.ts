/** How a session was obtained. */
export const AuthorizationMethod = {
  SignInToken: 'signin:token',
  SignInPassword: 'signin:password',
  SignUpPassword: 'signup:password',
  SignInApple: 'signin:apple',
  SignUpApple: 'signup:apple',
  SignInGoogle: 'signin:google',
  SignUpGoogle: 'signup:google',
  SignInFacebook: 'signin:facebook',
  SignUpFacebook: 'signup:facebook',
} as const;
export type AuthorizationMethod = (typeof AuthorizationMethod)[keyof typeof AuthorizationMethod];

export const AuthorizationAction = {
  SignIn: 'signin',
  SignUp: 'signup',
} as const;
export type AuthorizationAction = (typeof AuthorizationAction)[keyof typeof AuthorizationAction];

/** Outside accounts that a member can sign in with. */
export const OAuthSystems = {
  Apple: 'apple',
  Google: 'google',
  Facebook: 'facebook',
} as const;
export type OAuthSystems = (typeof OAuthSystems)[keyof typeof OAuthSystems];

/** The word that opens the authorization header for each of them. */
export const oauthSystems: Record<OAuthSystems, string> = {
  google: 'Google',
  apple: 'Apple',
  facebook: 'Facebook',
};

export const AuthErrors = {
  Unknown: 'Unknown',
  EmailIsAlreadyTaken: 'email-is-already-taken',
  EmailSignInWrongCredentials: 'email-sign-in-wrong-credentials',
  EmailSignUpAlreadyTaken: 'email-sign-up-already-taken',
  AppleUnauthorized: 'apple-unauthorized',
  GoogleNotAvailable: 'google-not-available',
  GoogleUnauthorized: 'google-unauthorized',
  WrongToken: 'wrong-token',
  ChangeEmailError: 'change-email-error',
  ChangePasswordError: 'change-password-error',
} as const;
export type AuthErrors = (typeof AuthErrors)[keyof typeof AuthErrors];
