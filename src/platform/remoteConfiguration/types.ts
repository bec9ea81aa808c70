/** Values that the product's makers change without a new build. */
export interface RemoteConfiguration {
  /** The service is asked again only after this many milliseconds. */
  setMinimumFetchInterval(milliseconds: number): Promise<void>;
  /** Ends when the fetched values are the ones that `getAll` gives. */
  fetchAndActivate(): Promise<void>;
  /** Every parameter as text, by its name. */
  getAll(): Promise<Record<string, string>>;
}
