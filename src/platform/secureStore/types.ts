export type Credentials = {username: string; password: string};

/** Entries that only this application can read, by the name of the service they are for. */
export interface SecureStore {
  read(service: string): Promise<Credentials | undefined>;
  write(service: string, credentials: Credentials): Promise<void>;
  reset(service: string): Promise<void>;
}
