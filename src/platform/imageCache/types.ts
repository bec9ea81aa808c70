export type ImageRequest = {uri: string; headers: Record<string, string>};

/** The pictures that the device keeps. */
export interface ImageCache {
  /** Loads pictures ahead of those on screen. Nobody waits for it, and failures count for nothing. */
  preload(images: ImageRequest[]): void;
}
