/**
 * The stages of the camera screen, as values and as a union type.
 */
export const ScreenState = {TakePhoto: 0, TakeVideo: 1, ReadyToSend: 2, Uploading: 3} as const;
export type ScreenState = (typeof ScreenState)[keyof typeof ScreenState];
