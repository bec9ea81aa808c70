export type ImageRequest = {uri: string; headers: Record<string, string>};

/** The pictures that the device keeps. */
export interface ImageCache {
  /** Loads pictures ahead of those on screen. Nobody waits for it, and failures count for nothing. */
  preload(images: ImageRequest[]): void;
  /** Lets go of a picture that has left the screen, by the address that its view loaded. */
  release(url: string): void;
}
