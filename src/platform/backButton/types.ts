/** Android's back button; iOS has none. */
export interface BackButton {
  /**
   * The newest handler is asked first, and the next one when it answers false. The navigation comes
   * last. Returns the way to stop.
   */
  onPress(handler: () => boolean): () => void;
}
