export type ResizedImage = {uri: string; name: string; width: number; height: number};

export type ResizeOptions = {
  maxWidth: number;
  maxHeight: number;
  /** Of the JPEG, from 0 to 1. */
  quality: number;
};

export interface ImageResizer {
  /** A JPEG copy, upright, that fits within the size; a smaller picture is not enlarged. */
  resize(uri: string, options: ResizeOptions): Promise<ResizedImage>;
}

/** The size in which the picture fits within the largest one. */
export const fitWithin = (
  {width, height}: {width: number; height: number},
  {maxWidth, maxHeight}: ResizeOptions,
) => {
  const scale = Math.min(1, maxWidth / width, maxHeight / height);
  return {width: Math.round(width * scale), height: Math.round(height * scale)};
};
