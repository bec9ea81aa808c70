/*
 * Builds a sticker list in the shape of the server's own from a string of names, so the same
 * reducer can take either.
 */
import type {ServerSticker} from '@/api/records';

/**
 * The parts are joined and then split at single spaces, so each part but the last must end with
 * one; otherwise two names become one.
 */
const NAMES =
  'hi peace wow lol like ok cringe_word man_with_flowers nope sup_question you_fine oh ' +
  'can_i_treat_you be_in_5_min excuse_me support bitch_please slay eye_stars over_you crush ' +
  'eggplant_2 sick voziz drama_queen your_place_or_mine cringe knocked_out haha facts lit so_cute ' +
  'i_lava_u lover bae yum on_it waiting not_today invited_to_the_cinema baby woman_swim pair ' +
  'woman_wow yasss tiger_with_piercing that_sucks yay watching exit_here cat_with_sunglasses ' +
  'eggplant coin_with_smile duck pencil fire lips young_deer hot_dog flower coctail thumbsup';

const USUAL_SIZE = [140, 140] as const;
/**
 * Only sizes that differ from the usual one: lover is 160 by 56, while duck, not listed, gets 140
 * by 140.
 */
const SIZES: Record<string, readonly [width: number, height: number]> = {
  hi: [95, 95],
  peace: [140, 147],
  lover: [160, 56],
  flower: [174, 174],
};

const sticker = (name: string): ServerSticker => {
  const [width, height] = SIZES[name] ?? USUAL_SIZE;
  return {
    stickerId: `orvel__default__${name}`,
    category: 'default',
    url: `/orvel/stickers/default/${name}.webp`,
    width,
    height,
    enabled: true,
  };
};

/** Offered while the server's own list cannot be had. */
export const builtInStickersConfig = {stickers: NAMES.split(' ').map(sticker)};
