export type AttributionAccount = {
  devKey: string;
  /** The application's number in the iOS store. */
  appId: string;
  /** Host of the links that lead to the application. */
  linkDomain: string;
};

/** A link that opened the application, or where its installation came from. */
export type LinkReport = {status: string; data: Record<string, unknown>};

export type AttributionListeners = {
  onLink: (report: LinkReport) => void;
  onFailure: (error: unknown) => void;
};

export type InviteLink = {
  templateId: string;
  channel: string;
  campaign: string;
  customerId: string;
  /** What the link tells the application that it opens. */
  parameters: Record<string, unknown>;
};

/** The outside service that tells which campaign a member came from. */
export interface Attribution {
  /** To be called before `initialize`, or the link that opened the application is missed. */
  listen(listeners: AttributionListeners): void;
  /** Prepares the service; nothing leaves the device before `start`. */
  initialize(account: AttributionAccount): Promise<void>;
  /** `isUndecided`: the member has to be asked for their consent, and has not answered. */
  start(member: {isUndecided: boolean}): void;
  logEvent(name: string, values: Record<string, unknown>): void;
  setCustomerUserId(id: string): void;
  /** A link that leads into the application, also by way of the store. */
  inviteLink(link: InviteLink): Promise<string>;
  /** The service's own name for this installation. */
  deviceId(): Promise<string>;
}
