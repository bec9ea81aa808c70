export type ConsentAccount = {
  id: string;
  /** The host that serves the layer. */
  domain: string;
  appName: string;
  /** Two capitals, such as "EN". */
  language: string;
};

export type GoogleConsentType =
  'analytics_storage' | 'ad_storage' | 'ad_user_data' | 'ad_personalization';

export type ConsentListeners = {
  onOpen: () => void;
  onClose: () => void;
  /** "save", "acceptAll" or "rejectAll". */
  onButtonClicked: (button: string) => void;
  onError: (errorType: string, error: string) => void;
  onNotOpened: () => void;
  /** Each type is "granted" or "denied". */
  onGoogleConsentUpdated: (statuses: Partial<Record<GoogleConsentType, string>>) => void;
};

/** The outside service that asks for consent to tracking and keeps the answer. */
export interface Consent {
  createInstance(account: ConsentAccount): Promise<void>;
  /** Whether the member has decided, however that was. */
  hasConsent(): Promise<boolean>;
  /** Gives a function that removes the listeners. */
  addEventListeners(listeners: ConsentListeners): () => void;
  openConsentLayer(): void;
}
