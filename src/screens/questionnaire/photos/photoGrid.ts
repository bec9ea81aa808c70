import {oldestFirst} from '@/core/utilities/byCreation';

type Photo = {basename: string; created?: string};

export const MOST_PHOTOS = 9;
const FEWEST_TILES = 6;

/** The oldest photos first, and how many empty places follow them. */
export const photoGrid = <Item extends Photo>(media: readonly Item[] = []) => {
  const photos = oldestFirst(media).slice(0, MOST_PHOTOS);
  const tiles = photos.length < FEWEST_TILES ? FEWEST_TILES : MOST_PHOTOS;
  return {photos, emptyTiles: tiles - photos.length};
};
