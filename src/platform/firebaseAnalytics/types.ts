/** What Google may use data for; a type that is left out keeps its state. */
export type GoogleConsent = {
  analytics_storage?: boolean;
  ad_storage?: boolean;
  ad_user_data?: boolean;
  ad_personalization?: boolean;
};

export interface FirebaseAnalytics {
  setAnalyticsCollectionEnabled(isEnabled: boolean): Promise<void>;
  setConsent(consent: GoogleConsent): void;
  logEvent(name: string, parameters: Record<string, unknown>): void;
  logScreenView(screenName: string): void;
  setUserId(id: string): void;
  setUserProperty(name: string, value: string): void;
}
