/** The store's own rating dialog inside the application. */
export interface StoreRating {
  /** Whether it really shows is the system's secret; fails where there is no such dialog. */
  request(): Promise<void>;
}
