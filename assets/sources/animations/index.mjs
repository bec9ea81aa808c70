/*
 * Merges the scenes of the sibling modules and turns each into a document drawn from the common
 * `parts`, all at import.
 */
import {animation, assetOf} from '../lottie.mjs';
import benefits from './benefits.mjs';
import brand from './brand.mjs';
import gifts from './gifts.mjs';
import hearts from './hearts.mjs';
import offers from './offers.mjs';
import {parts} from './parts.mjs';

/**
 * On a duplicate key the later module wins silently, so keys have to differ between modules.
 */
const scenes = {...benefits, ...brand, ...gifts, ...hearts, ...offers};

/** Every document by its key. */
export const animations = Object.fromEntries(
  Object.entries(scenes).map(([key, {width, height, seconds, things}]) => [
    key,
    animation(key, width, height, seconds, things, parts),
  ]),
);

/** What the documents share, by name. */
export const shared = Object.fromEntries([...parts.keys()].map(name => [name, assetOf(name, parts)]));
