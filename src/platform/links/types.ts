/** The addresses that lead into the application, and the way out of it. */
export interface Links {
  /**
   * Tells the address that started the application, if any, and each one opened while it runs. After
   * a restart or a reload the first is not told again.
   */
  onOpened(listener: (address: string) => void): void;
  /** Hands an address to the system; fails when nothing there can open it. */
  open(address: string): Promise<unknown>;
}
