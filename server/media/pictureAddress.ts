/** `thumb-fd` is cropped around the face, `thumb-ar` is whole, `blur` is beyond recognition. */
export type Treatment = 'thumb-fd' | 'thumb-ar' | 'blur';

export type PictureAddress = {
  basename: string;
  width?: number;
  height?: number;
  treatment?: Treatment;
  /** The first frame of a video. */
  isFrame: boolean;
};

const ADDRESS = /^(.+?)(\.frame1)?(?:\.(\d{1,4})x(\d{1,4}))?(?:\.(thumb-fd|thumb-ar|blur))?$/;

/** Reads the last part of a picture's address: "name.720x1600.thumb-fd". */
export const readPictureAddress = (file: string): PictureAddress => {
  const [, basename = file, frame, width, height, treatment] = file.match(ADDRESS) ?? [];
  return {
    basename,
    isFrame: frame !== undefined,
    // Nobody shows a picture without a size, so 0 stands for none.
    width: Number(width) || undefined,
    height: Number(height) || undefined,
    treatment: treatment as Treatment | undefined,
  };
};
