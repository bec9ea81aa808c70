/** Gives the file of a JPEG with the first picture of a video file. */
export type MakeThumbnail = (uri: string) => Promise<string>;
