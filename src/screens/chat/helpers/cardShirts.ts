/*
 * Defines eight card backs, each an image with matching colours, and picks one for a card by its
 * tag and sender. The pressed, text and icon colours follow from the background. As the choice
 * depends on nothing else, a card has the same back on each render.
 */
import {appTheme} from '@/core/theme';
import {images} from '@/resources/images';

export const CardShirts = {
  First: 0,
  Second: 1,
  Third: 2,
  Fourth: 3,
  Fifth: 4,
  Sixth: 5,
  Seventh: 6,
  Eights: 7,
} as const;
export type CardShirts = (typeof CardShirts)[keyof typeof CardShirts];

const {First, Second, Third, Fourth, Fifth, Sixth, Seventh, Eights} = CardShirts;
const {$black, $white, $perfume, $frenchLilacLight} = appTheme;

/**
 * A pressed card turns `$perfume`, except where that is its colour already and the press would not
 * show.
 */
const shirt = (image: typeof images.cardShirt1, backgroundColor: string) => {
  const ink = backgroundColor === $black ? $white : $black;
  return {
    backgroundColor,
    /** While it is pressed. */
    underlayBackgroundColor: backgroundColor === $perfume ? $frenchLilacLight : $perfume,
    textColor: ink,
    iconTintColor: ink,
    image: image(),
  };
};

/** The backs of the card game's cards. */
export const cardShirts = {
  [First]: shirt(images.cardShirt1, $frenchLilacLight),
  [Second]: shirt(images.cardShirt2, $white),
  [Third]: shirt(images.cardShirt3, $perfume),
  [Fourth]: shirt(images.cardShirt4, $black),
  [Fifth]: shirt(images.cardShirt5, $frenchLilacLight),
  [Sixth]: shirt(images.cardShirt6, $perfume),
  [Seventh]: shirt(images.cardShirt7, $black),
  [Eights]: shirt(images.cardShirt8, $white),
};

/**
 * These lists are kept by hand: a back with a black background belongs in `DARK`, any other in
 * `LIGHT`.
 */
const DARK = [Fourth, Seventh] as const;
const LIGHT = [First, Second, Third, Fifth, Sixth, Eights] as const;

/** Own cards are dark, the other member's light; the number in its tag keeps a card's back. */
export const selectCardGameShirt = (tag: string, outgoing: boolean) => {
  const candidates = outgoing ? DARK : LIGHT;
  // "9_14" gives 14 % 6 = 2, the third light back, or 14 % 2 = 0, the first dark one. Without a
  // number the index is NaN, finds nothing, and the first candidate is taken.
  const number = Number.parseInt(tag.split('_')[1] ?? '', 10);
  return cardShirts[candidates[number % candidates.length] ?? candidates[0]];
};
