/** The on-screen keyboard. */
export interface SystemKeyboard {
  /** Told the keyboard's height when it shows and 0 when it hides; returns the way to stop. */
  onHeightChange(listener: (height: number) => void): () => void;
}
