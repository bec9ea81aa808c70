/** Treatments that the media server gives a photo. */
export const PhotoTransformation = {
  /** Cropped around the face. */
  DetectFace: 'detect-face',
  KeepAspectRatio: 'keep-aspect-ratio',
  /** Beyond recognition. */
  Blur: 'blur',
} as const;
export type PhotoTransformation = (typeof PhotoTransformation)[keyof typeof PhotoTransformation];

/** What a photo's address ends with, after its size. */
export const transformations: Record<PhotoTransformation, string> = {
  [PhotoTransformation.DetectFace]: '.thumb-fd',
  [PhotoTransformation.KeepAspectRatio]: '.thumb-ar',
  [PhotoTransformation.Blur]: '.blur',
};
