/** Kinds of a media file; the server also names concrete types such as "image/jpeg". */
export const MediaType = {
  Image: 'image/*',
  Video: 'video/*',
} as const;
export type MediaType = (typeof MediaType)[keyof typeof MediaType];
