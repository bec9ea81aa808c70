export type FacebookProfile = {
  first_name?: string;
  /** "male", "female" or a word of the member's own. */
  gender?: string;
  /** Month, day and year, such as "07/04/1990"; members may leave out the year. */
  birthday?: string;
  picture?: {data?: {url?: string}};
};

export interface FacebookSignIn {
  /** False when the person gave it up. */
  logIn(permissions: string[]): Promise<boolean>;
  logOut(): void;
  getAccessToken(): Promise<string>;
  getProfile(fields: string[]): Promise<FacebookProfile>;
  /** Brings a picture of the profile to the device and gives its address there. */
  downloadPicture(address: string): Promise<string>;
}
