/** Apple names the address and the name only the first time that somebody signs in. */
export type AppleCredential = {
  /** Apple's identifier of the person. */
  user: string;
  email: string | null;
  fullName: {givenName: string | null; familyName: string | null} | null;
  identityToken: string | null;
  authorizationCode: string | null;
};

export interface AppleSignIn {
  /** Asks for the address and the name, too. Fails when the person closes the sheet. */
  signIn(): Promise<AppleCredential>;
  /** Whether the person still lets the application use their account. */
  isAuthorized(user: string): Promise<boolean>;
}
