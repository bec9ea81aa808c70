type Photo = {basename: string; created?: string};

export const MOST_PHOTOS = 9;
const FEWEST_TILES = 6;

/** All moments are in UTC; those of photos that this device has added lack the final "Z". */
const moment = ({created = ''}: Photo) => created.replace(/Z$/, '');

const byAge = (one: Photo, other: Photo) => {
  const [first, second] = [moment(one), moment(other)];
  return first === second ? 0 : first < second ? -1 : 1;
};

/** The oldest photos first, and how many empty places follow them. */
export const photoGrid = <Item extends Photo>(media: readonly Item[] = []) => {
  const photos = [...media].sort(byAge).slice(0, MOST_PHOTOS);
  const tiles = photos.length < FEWEST_TILES ? FEWEST_TILES : MOST_PHOTOS;
  return {photos, emptyTiles: tiles - photos.length};
};
