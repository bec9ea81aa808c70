export type GoogleAccount = {idToken: string; givenName?: string | null};

/** One of Google's ways to choose an account. A failure carries a `code`. */
export interface GoogleSignInFlow {
  hasPlayServices(): Promise<void>;
  signOut(): Promise<void>;
  signIn(): Promise<GoogleAccount>;
}

/** The library's own account chooser, on both phones. */
export interface ClassicGoogleSignIn extends GoogleSignInFlow {
  configure(options: {webClientId?: string; scopes: string[]}): void;
}

export type CredentialOptions = {
  webClientId?: string;
  /** A dialog in place of the sheet that offers the accounts by itself. */
  popUpMode: boolean;
  /** Only accounts that have signed in to the application before. */
  filterByAuthorizedAccounts: boolean;
};

/** Android's credential manager. */
export interface CredentialGoogleSignIn extends GoogleSignInFlow {
  configure(options: CredentialOptions): Promise<void>;
}

export const ErrorStatusCodes = {
  NO_CREDENTIAL: 'NO_CREDENTIAL',
  UNEXPECTED_TYPE_OF_CREDENTIAL: 'UNEXPECTED_TYPE_OF_CREDENTIAL',
  USER_CANCELED: 'USER_CANCELED',
} as const;
