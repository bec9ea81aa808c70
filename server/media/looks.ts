/*
 * Works out a member's looks from an id, a gender and an age. An id with a row in the cast takes
 * the look written there. For other ids, skin and cut follow from the number in the id, while
 * hair, beard, glasses and freckles come from a random sequence seeded with the id. Nothing is
 * stored: the same arguments give the same look again as long as the tables and the order of the
 * draws stay as they are.
 */
import type {ServerGender} from '@/api/records';
import {randomFrom} from './random';

/**
 * The order counts: lookOf picks a skin by its place in this list, in steps of three. They reach
 * all eight places because 3 and 8 share no factor; with nine skins they would reach only three.
 */
const SKINS = {
  porcelain: '#fddcc4',
  fair: '#f5cfae',
  light: '#ecb98c',
  olive: '#dca578',
  tan: '#c68a60',
  brown: '#a3673f',
  deep: '#7d4c32',
  dark: '#5f3a2a',
} as const;

/**
 * Looked up by key, so the order is free. Platinum, grey and white are reached through the cast
 * alone.
 */
const HAIRS = {
  black: '#211a1c',
  espresso: '#34231e',
  brown: '#4f3328',
  chestnut: '#724133',
  auburn: '#93452a',
  copper: '#bd6535',
  honey: '#c48f50',
  blond: '#dfbc7c',
  platinum: '#ead8b0',
  grey: '#99938f',
  silver: '#c2bdb8',
  white: '#e6e2dd',
} as const;

/**
 * With the keys as types, the compiler catches a misspelt skin or hair in the cast. A cut is a
 * plain string and gets no such check.
 */
type Skin = keyof typeof SKINS;
type Hair = keyof typeof HAIRS;
type Extras = {beard?: string; glasses?: string; isFreckled?: boolean};

/** What stays the same in all pictures of a member. */
export type Look = Extras & {skin: string; hair: string; cut: string};

/** Looks that go with the names of the seeded members. */
const CAST: Record<string, [Skin, Hair, cut: string, Extras?]> = {
  2: ['light', 'black', 'miaWallace'],
  9: ['fair', 'chestnut', 'straight01'],
  12: ['light', 'brown', 'shortFlat', {beard: 'beardLight'}],
  15: ['deep', 'black', 'curly'],
  18: ['porcelain', 'copper', 'straightAndStrand', {isFreckled: true}],
  101: ['tan', 'espresso', 'curvy'],
  102: ['brown', 'black', 'straight02'],
  103: ['fair', 'honey', 'bun', {isFreckled: true}],
  104: ['olive', 'brown', 'longButNotTooLong'],
  105: ['tan', 'black', 'straightAndStrand', {glasses: 'round'}],
  106: ['deep', 'black', 'fro'],
  107: ['porcelain', 'platinum', 'straight01'],
  108: ['porcelain', 'copper', 'miaWallace', {isFreckled: true}],
  109: ['fair', 'black', 'bob'],
  110: ['fair', 'honey', 'shaggy'],
  111: ['olive', 'black', 'curly'],
  112: ['fair', 'silver', 'bob', {glasses: 'prescription02'}],
  113: ['brown', 'black', 'dreads'],
  114: ['tan', 'espresso', 'bun'],
  115: ['fair', 'honey', 'longButNotTooLong', {glasses: 'prescription02'}],
  116: ['porcelain', 'blond', 'curvy'],
  117: ['dark', 'black', 'froBand'],
  118: ['porcelain', 'white', 'curly'],
  119: ['fair', 'chestnut', 'straight02'],
  120: ['fair', 'auburn', 'curly'],
  121: ['fair', 'brown', 'shortWaved'],
  122: ['olive', 'espresso', 'shortCurly', {beard: 'beardLight'}],
  123: ['dark', 'black', 'dreads01'],
  124: ['porcelain', 'copper', 'theCaesarAndSidePart', {beard: 'beardMedium'}],
  125: ['fair', 'black', 'shortFlat', {glasses: 'prescription02'}],
  126: ['olive', 'chestnut', 'shaggy'],
  127: ['fair', 'auburn', 'theCaesar', {beard: 'beardMedium'}],
  128: ['brown', 'black', 'shortWaved', {beard: 'beardLight'}],
  129: ['fair', 'blond', 'shortRound', {isFreckled: true}],
  130: ['light', 'brown', 'shortWaved', {beard: 'beardMedium'}],
  131: ['tan', 'espresso', 'shortCurly'],
  132: ['fair', 'grey', 'sides', {glasses: 'prescription02'}],
  133: ['porcelain', 'honey', 'shortCurly', {glasses: 'round'}],
  134: ['deep', 'black', 'theCaesar', {beard: 'beardLight'}],
  135: ['light', 'espresso', 'shortFlat'],
  136: ['dark', 'black', 'shortRound', {beard: 'beardMedium'}],
  137: ['tan', 'black', 'theCaesarAndSidePart', {glasses: 'round'}],
  138: ['fair', 'honey', 'shortFlat', {beard: 'beardLight'}],
  139: ['fair', 'grey', 'shortWaved', {beard: 'beardLight'}],
  140: ['fair', 'white', 'shortFlat', {beard: 'beardMedium'}],
  201: ['olive', 'chestnut', 'straightAndStrand'],
  202: ['deep', 'black', 'curly'],
  203: ['porcelain', 'copper', 'straight01', {isFreckled: true}],
  204: ['fair', 'blond', 'curvy'],
  205: ['fair', 'black', 'bob', {glasses: 'round'}],
  206: ['tan', 'espresso', 'straight02'],
  207: ['light', 'honey', 'miaWallace'],
  208: ['brown', 'black', 'froBand'],
  209: ['porcelain', 'auburn', 'curly', {isFreckled: true}],
  211: ['olive', 'espresso', 'straight01'],
  212: ['fair', 'platinum', 'straightAndStrand'],
  261: ['light', 'espresso', 'shortWaved', {beard: 'beardLight'}],
  262: ['deep', 'black', 'dreads01'],
  263: ['fair', 'honey', 'shortFlat'],
  264: ['tan', 'black', 'shortCurly', {beard: 'beardLight'}],
  265: ['porcelain', 'auburn', 'shortRound', {glasses: 'round', isFreckled: true}],
  266: ['olive', 'brown', 'shortWaved'],
  267: ['fair', 'chestnut', 'shortFlat', {beard: 'beardMedium'}],
  268: ['brown', 'black', 'shortRound', {glasses: 'prescription02'}],
};

/**
 * A cut is chosen by the member's number modulo the length of the list, so adding or moving one
 * changes the looks of members outside the cast. Nine and seven share no factor with the eight
 * skins: a pair of skin and cut comes back only after 72 numbers for fem and 56 for mal.
 */
const CUTS = {
  fem: [
    'straight01',
    'bob',
    'straightAndStrand',
    'curvy',
    'miaWallace',
    'straight02',
    'bun',
    'curly',
    'longButNotTooLong',
  ],
  mal: [
    'dreads01',
    'shortFlat',
    'shortWaved',
    'shortCurly',
    'theCaesarAndSidePart',
    'shortRound',
    'theCaesar',
  ],
};

/** How a member looks. */
export const lookOf = (memberId: string, gender: ServerGender = 'fem', age = 30): Look => {
  // A row in the cast wins over gender and age, which then have no effect.
  const cast = CAST[memberId];
  if (cast) {
    const [skin, hair, cut, extras] = cast;
    return {skin: SKINS[skin], hair: HAIRS[hair], cut, ...extras};
  }
  // Each draw uses up a number of this sequence, so a draw that is added or moved changes those
  // after it.
  const random = randomFrom(`look ${memberId}`);
  // An id without a leading number counts as 0 and gets the first skin and the first cut.
  const number = Number.parseInt(memberId, 10) || 0;
  // Skin and cut go by turns, so that neighbours in the feed differ.
  const skins = Object.keys(SKINS) as Skin[];
  // Member 213 gets 639 % 8 = 7, dark; 214 gets 642 % 8 = 2, light; 215 gets 645 % 8 = 5, brown.
  const skin = skins[(number * 3) % skins.length] as Skin;
  const isPale = skin === 'porcelain' || skin === 'fair' || skin === 'light';
  // Black stands twice in its list and so comes up two times in three. Hair is drawn for members
  // over 52 too, although silver replaces it, so age does not shift the draws that follow.
  const hair = random.pick<Hair>(
    isPale
      ? ['brown', 'chestnut', 'honey', 'auburn', 'blond', 'copper', 'espresso']
      : ['black', 'black', 'espresso'],
  );
  const cuts = CUTS[gender];
  return {
    skin: SKINS[skin],
    hair: HAIRS[age > 52 ? 'silver' : hair],
    cut: cuts[number % cuts.length] as string,
    beard:
      gender === 'mal'
        ? random.pick(['beardLight', 'beardLight', 'beardMedium', undefined, undefined, undefined])
        : undefined,
    glasses: random.next() < 0.18 ? random.pick(['round', 'prescription02']) : undefined,
    isFreckled: isPale && random.next() < 0.3,
  };
};
