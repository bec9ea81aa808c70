/** What the members who are not written out one by one are made of. */

const words = (text: string) => text.trim().split(/\s+/);

/**
 * Line breaks and indentation do not matter, since `words` splits at any run of white space; for
 * the same reason a name cannot contain a space. Both lists have sixty entries, as many as `AGES`,
 * so an index that fits one fits the others. Keep the lengths equal when you add or remove one.
 */
export const NAMES = {
  fem: words(`
    Sofia Amara Nina Isla Mei Valentina Harper Imani Elise Talia Naomi Lucia Freya Anika Jade
    Simone Clara Esme Keira Paloma Ruby Hana Bianca Wren Nadia Olivia Suri Carmen Tessa Aaliyah
    Mila Josie Farah Greta Selena Ivy Lola Maren Kiara Daphne Rosa Thea Yasmin Colette Bea Alma
    Nora Gemma Inez Stella River Sage Ari Noa Remy Eden Vivian Judith Helen Ruth`),
  mal: words(`
    Theo Malik Julian Rafael Owen Nico Ethan Dev Caleb Hugo Isaac Leo Jamal Adrian Finn Minh
    Gabriel Wes Omar Henry Diego Miles Anton Ravi Jack Emilio Noah Kofi Simon Tyler Marco Idris
    Ian Santiago Jun Max Reuben Cole Yusuf Victor Elliot Dante Lars Amir Toby Xavier Bruno Sean
    Hiro Paul Rowan Kai Jules Quinn Sasha Ellis Martin Graham Arthur Frank`),
};

/** Most are about as old as the accounts, whose first filters reach only a few years each way. */
export const AGES = words(`
  29 31 28 30 32 27 31 29 26 30 28 32 27 29 31 26 30 28 33 35 30 27 36 25 34 38 29 24 40 32
  27 31 26 29 32 28 30 26 31 27 23 34 29 43 37 22 33 28 46 39 25 31 27 35 22 30 49 54 42 58`).map(
  Number,
);

/**
 * Whole sentences, so they are a plain array: `words` would cut them apart. There are seventeen
 * for sixty names, so an index into the names has to be wrapped by this length before it is used
 * here; 17 % 17 leads back to the first. One entry is far longer than the rest.
 */
export const WISHES = [
  'Somebody who says yes to the second dessert.',
  'A plus one for weddings, flea markets and bad films.',
  'Slow mornings, long walks, and no guessing games.',
  'I make a serious lasagne and need a serious opinion.',
  'Someone who texts back and picks the restaurant.',
  'New in town. Show me your favourite corner of it.',
  'A co-pilot for the coast road. You do the music.',
  'Let us start with coffee and see who talks more.',
  'Kindness first. Being good at crosswords is a close second.',
  'Looking for the person I tell things to first.',
  'A best friend, with butterflies.',
  'Someone to be quiet with, and loud at concerts.',
  'I would like to delete this app for a good reason.',
  'Dancing in the kitchen counts as going out.',
  'Happy on my own, and curious whether it gets even better. I work odd hours, swim in the bay on Sundays and keep a list of dumpling places that needs a second judge.',
  'Somebody who packs snacks for the hike.',
  'No hurry, no games, plenty of laughing.',
];
