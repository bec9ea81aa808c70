/** In decimal degrees. */
export type Coordinates = {latitude: number; longitude: number};

export type PositionOptions = {
  /** Milliseconds: a position that the device has found since then is good enough. */
  maximumAge: number;
  timeout: number;
  enableHighAccuracy: boolean;
};

/** Reads the position once. It never asks for anything, and rejects when the time is over. */
export type ReadPosition = (options: PositionOptions) => Promise<Coordinates>;
