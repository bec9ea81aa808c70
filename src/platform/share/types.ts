/** The system's share sheet. */
export interface Share {
  /** False when the member closed it. Android cannot tell and answers true. */
  share(message: string): Promise<boolean>;
}
