/*
 * Turns the packs of names into the sticker list that members get, and finds the emoji to draw for
 * a sticker id. Both come from one flattened list, so an id that is offered has its drawing's name
 * too.
 */
import type {ServerSticker} from '@/api/records';

/** Each sticker's name, and the emoji that its image shows. */
const PACKS: Record<string, Record<string, string>> = {
  default: {
    hi: 'waving-hand',
    peace: 'victory-hand',
    wow: 'astonished-face',
    lol: 'face-with-tears-of-joy',
    like: 'red-heart',
    ok: 'ok-hand',
    cringe: 'grimacing-face',
    nope: 'thumbs-down',
    sup_question: 'thinking-face',
    support: 'hugging-face',
    can_i_treat_you: 'hot-beverage',
    be_in_5_min: 'alarm-clock',
    excuse_me: 'raising-hands',
    slay: 'nail-polish',
    eye_stars: 'star-struck',
    sick: 'face-with-thermometer',
    voziz: 'coin',
    drama_queen: 'performing-arts',
    your_place_or_mine: 'house-with-garden',
    knocked_out: 'sleeping-face',
    haha: 'rolling-on-the-floor-laughing',
    lit: 'fire',
    i_lava_u: 'volcano',
    so_cute: 'smiling-face-with-hearts',
    yum: 'face-savoring-food',
    waiting: 'hourglass-not-done',
    invited_to_the_cinema: 'clapper-board',
    yay: 'partying-face',
    cat_with_sunglasses: 'smiling-face-with-sunglasses',
    lips: 'kiss-mark',
    flower: 'rose',
    coctail: 'tropical-drink',
    thumbsup: 'thumbs-up',
  },
  animals: {
    tiger: 'tiger-face',
    cat: 'smiling-cat-with-heart-eyes',
    duck: 'duck',
    deer: 'deer',
    hedgehog: 'hedgehog',
    otter: 'otter',
  },
};

const SIZE = 144;
/** No longer offered, but shown in old messages. */
const RETIRED = 'orvel__default__cringe';

/**
 * "hi" in the pack "default" becomes the id "orvel__default__hi" with the emoji "waving-hand".
 * Renaming a pack or a sticker changes its id, and with it the references in seeded chats stop
 * matching.
 */
const entries = Object.entries(PACKS).flatMap(([category, stickers]) =>
  Object.entries(stickers).map(([name, emoji]) => ({
    stickerId: `orvel__${category}__${name}`,
    category,
    emoji,
  })),
);

/**
 * The emoji stays behind in `entries`. The retired sticker remains in the list with `enabled`
 * false, so its size and address can still be found.
 */
export const STICKERS: ServerSticker[] = entries.map(({stickerId, category}) => ({
  stickerId,
  category,
  url: `/stickers/${stickerId}.png`,
  width: SIZE,
  height: SIZE,
  enabled: stickerId !== RETIRED,
}));

/** Name of the emoji that is drawn for a sticker. */
export const emojiOfSticker = (id: string) =>
  entries.find(({stickerId}) => stickerId === id)?.emoji;
