/** Short texts that stand for a picture until it has come. */
export interface BlurHash {
  /** Of a picture on this device. */
  encode(uri: string): Promise<string | null>;
  /** Forgets what was decoded. */
  clearCache(): Promise<unknown>;
}

/** Detail across and down. */
export const COMPONENTS: [number, number] = [4, 3];

/** More pixels would not change the result, only take longer. */
export const LONGEST_SIDE = 32;
