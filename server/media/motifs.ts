import {SCENES, type Scene} from './scenes';
import {FOOD_SNAPSHOTS, PET_SNAPSHOTS, PLACE_SNAPSHOTS, type Snapshot} from './snapshots';
import {PLACES_AS_BACKDROPS} from './snapshots/places';

/** What a drawn photo shows: its member before a scene, or something else. */
export type Motif = Snapshot & {isPortrait: boolean; aspectRatio: number};

const RATIOS = [0.75, 0.8, 0.75, 1, 0.563];
const BACKDROPS: Scene[] = [...Object.values(SCENES), ...PLACES_AS_BACKDROPS];
const KINDS = [PLACE_SNAPSHOTS, PET_SNAPSHOTS, FOOD_SNAPSHOTS].map(kind => Object.values(kind));
const SNAPSHOTS = new Map(
  Object.entries({...PLACE_SNAPSHOTS, ...PET_SNAPSHOTS, ...FOOD_SNAPSHOTS}),
);

/** Of every five photos, the first and the third are portraits. */
const KIND_OF_PHOTO = [undefined, 0, undefined, 1, 2];

const inTurn = <T>(list: T[], turn: number) => list[turn % list.length] as T;

const portrait = (member: number, index: number): Motif => ({
  // Neighbours in a list, and the photos of one member, are taken in different places.
  scene: inTurn(BACKDROPS, member * 7 + Math.floor(member / BACKDROPS.length) + index * 4),
  isPortrait: true,
  aspectRatio: inTurn(RATIOS, index),
});

export type DrawnPhoto = {
  /** Whose photo it is. */
  memberId: string;
  index: number;
  motif: Motif;
};

/**
 * What is drawn under a name. "261-2" is the second photo of member 261, whoever lists it.
 * "photo-cat.jpg" is that snapshot, and any other name a portrait of its owner.
 */
export const photoCalled = (basename: string, owner: string): DrawnPhoto => {
  const [, memberId, number] = basename.match(/^(\d+)-([1-9]\d*)$/) ?? [];
  if (memberId) {
    const [member, index] = [Number(memberId), Number(number) - 1];
    const kind = inTurn(KIND_OF_PHOTO, index);
    const motif = portrait(member, index);
    if (kind === undefined) {
      return {memberId, index, motif};
    }
    const snapshot = inTurn(
      inTurn(KINDS, member + kind),
      Math.floor(member / 3) + Math.floor(index / 5),
    );
    return {memberId, index, motif: {...motif, ...snapshot, isPortrait: false}};
  }
  const index = [...basename].reduce((sum, letter) => sum + letter.charCodeAt(0), 0) % 97;
  const snapshot = SNAPSHOTS.get(basename.match(/^photo-(\w+)\.jpg$/)?.[1] ?? '');
  return {
    memberId: owner,
    index,
    motif: snapshot
      ? {...snapshot, isPortrait: false, aspectRatio: 0.8}
      : portrait(Number.parseInt(owner, 10) || 0, index),
  };
};
