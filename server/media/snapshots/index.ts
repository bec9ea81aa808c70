import type {Random} from '../random';
import {SCENES, type Scene} from '../scenes';
import {brunch, pancakes, pizza, ramen, TABLES} from './food';
import {cat, dog, withShadow} from './pets';
import {PLACES} from './places';

/** A photo without its member. A card shows only the middle 740 of its 1200 units of width. */
export type Snapshot = {
  scene: Scene;
  /** What stands before the scene; without it the scene itself is the subject. */
  subject?: (random: Random) => string;
};

export const PLACE_SNAPSHOTS: Record<string, Snapshot> = Object.fromEntries(
  Object.entries(PLACES).map(([name, scene]) => [name, {scene}]),
);

export const PET_SNAPSHOTS: Record<string, Snapshot> = {
  dog: {scene: withShadow(SCENES.park), subject: dog},
  cat: {scene: withShadow(SCENES.greenRoom), subject: cat},
  puppy: {scene: withShadow(SCENES.beach), subject: dog},
  kitten: {scene: withShadow(SCENES.window), subject: cat},
  hound: {scene: withShadow(SCENES.autumn), subject: dog},
};

export const FOOD_SNAPSHOTS: Record<string, Snapshot> = {
  pizza: {scene: TABLES.redCloth, subject: pizza},
  ramen: {scene: TABLES.walnut, subject: ramen},
  pancakes: {scene: TABLES.blueCloth, subject: pancakes},
  brunch: {scene: TABLES.oak, subject: brunch},
};
