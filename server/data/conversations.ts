/*
 * Builds the scripted chats as plain arrays whose order is the order of the talk. The small
 * helpers make the third element of a line, the meta that turns a text into a photo, a sticker, a
 * GIF or a move in a game.
 */
import {CardGameAction} from '@/api/enumerations';
import type {ServerMessageMeta} from '@/api/records';
import {toGif} from './gifs';

/** A message of a seeded chat, as its account sees it. */
export type Line = [who: 'they' | 'me', text: string, meta?: ServerMessageMeta];

const photo = (name: string, deleteAfter: number | null = null) => ({
  reference: `photo:///${name}.jpg`,
  deleteAfter,
});
/**
 * The name has to be one from the default pack in stickers.ts, because the prefix repeats how ids
 * are built there.
 */
const sticker = (name: string) => ({reference: `sticker:///orvel__default__${name}`});
/**
 * The ratio is worked out from the id alone, so it agrees with what a search returns and reads no
 * icon data on import. For "star-struck" `numberOf` gives 394, and 394 % 4 = 2 picks 1.5.
 */
const gif = (id: string) => ({
  reference: `giphy:////v1/gifs/${id}/downsized.gif`,
  aspectRatio: toGif(id).aspectRatio,
});
const move = (action: CardGameAction) => ({game: {action}});

export const ABOUT_SUNDAY: Line[] = [
  ['me', 'Hi! You look like somebody who knows a good walk.'],
  ['they', 'I do! Out to the lighthouse, most Sundays.'],
  ['they', 'You should come along some time 😊'],
];

export const GREETING: Line[] = [['they', 'Hi! You are new here, right? Welcome 😊']];

export const ABOUT_TACOS: Line[] = [
  ['they', 'Okay, important question: corn or flour tortillas?'],
  ['me', 'Corn. Always corn.', {edited: true}],
  ['they', 'Thank you. We can keep talking.'],
  ['me', 'Was that the whole test?'],
  ['they', 'That was meant for my sister.', {deletedBy: 'they'}],
  ['they', 'There is a second part. It involves salsa.', {edited: true}],
  ['me', 'I was born ready 🌶️'],
  ['they', '', {reference: 'cheer:///rose'}],
];

/**
 * One line has a `deleteAfter` but no reference, while the photo at the end has both.
 */
export const WITH_PICTURES: Line[] = [
  ['they', 'Sticker', sticker('hi')],
  ['me', 'Hi! What does your Saturday look like?'],
  ['they', '', photo('photo-pancakes')],
  ['they', 'Like this, so far.'],
  ['me', 'Gif', gif('star-struck')],
  ['me', 'Mine is being supervised.'],
  ['me', '', photo('photo-cat')],
  ['they', 'Sticker', sticker('so_cute')],
  ['they', '', {deleteAfter: 5000}],
  ['me', 'Too quick! Where are you off to now?'],
  [
    'they',
    '',
    {
      reference: 'video:///evening.mp4',
      deleteAfter: null,
      video: {isLoop: false, hasSound: true, duration: 6000},
    },
  ],
  ['me', 'Okay, I am jealous.'],
  ['they', 'Proof that I was really there. Look fast 😉'],
  ['they', '', photo('secret', 5000)],
];

/**
 * The moves build on each other, so keep their order: start, acceptance, my answer, then the other
 * side's send and answer.
 */
export const CARD_GAME: Line[] = [
  ['they', 'I am bad at small talk. Shall we let the cards do it?'],
  ['me', 'Deal me in.'],
  ['they', '', move(CardGameAction.Start)],
  ['me', '', move(CardGameAction.AcceptGame)],
  ['me', 'Dogs who are too big for a lap and do not know it.', move(CardGameAction.Answer)],
  ['they', '', move(CardGameAction.Send)],
  ['they', 'A walk by the water, then tacos from a truck.', move(CardGameAction.Answer)],
];

export const aboutPodcasts = (me: string, they: string): Line[] => [
  ['they', `Hey ${me}, you had me at podcast walks.`],
  ['me', `Then you will have to recommend one, ${they}.`],
  ['they', 'Deal. It is about people who get lost on purpose.'],
];
