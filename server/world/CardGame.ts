/*
 * Holds the rules of the card game that two members play inside a chat: which question comes up,
 * whose turn it is and what a player is told. The functions change nothing themselves: a
 * `GameState` goes in, a new one comes out, and the caller keeps it, here as the `game` of a
 * `Dialog`. For one move `questionFor` has to read the state before `afterMove` replaces it,
 * because both work from the same `drawn` count. `gameStatusFor` turns the state into the view of
 * one member.
 */
import {CardGameAction, CardGameStatus} from '@/api/enumerations';
import type {ServerGameState} from '@/api/records';

/**
 * An empty object stands for a chat without a game. Clearing a chat returns to it, so the cards
 * then start from the first question again.
 */
export type GameState = {
  status?: CardGameStatus;
  /** Who answers the card on the table or draws the next one. */
  answeringUserId?: string;
  /**
   * Kept only while the game is stopped; it decides who is offered the next start.
   */
  endedBy?: string;
  /** Cards drawn so far, so that a dialog sees each question once before any comes again. */
  drawn?: number;
};

/** Questions on the cards, each with what members answer to it. */
const CARDS: [question: string, ...answers: string[]][] = [
  [
    'What makes you smile without fail?',
    'Dogs in tiny raincoats. Every time.',
    'My nephew trying to whisper.',
    'The first coffee on a Sunday.',
  ],
  [
    'What is your idea of a perfect first date?',
    'A walk by the water, then tacos from a truck.',
    'Something where we both look a bit silly. Mini golf?',
    'A tiny bar where we can actually hear each other.',
  ],
  [
    'Which song do you always turn up?',
    'Dancing Queen, and I will not apologise.',
    'Anything by Fleetwood Mac.',
    'September. My neighbours know.',
  ],
  [
    'What did you want to be when you were ten?',
    'A marine biologist. I live near the sea, so halfway there.',
    'An astronaut, until I met a roller coaster.',
    'Owner of a sweet shop. Still an option!',
  ],
  [
    'Which place do you want to see next?',
    'Lisbon. I have been learning to say good morning.',
    'Iceland, for the hot pools in the snow.',
    'Japan in spring, if I ever stop postponing it.',
  ],
  [
    'What small thing do you find attractive in people?',
    'When they are kind to waiters.',
    'A laugh that gets away from them.',
    'Remembering something I said in passing.',
  ],
  [
    'What would you cook to impress me?',
    'Risotto. It is mostly stirring and wine.',
    'My grandmother’s dumplings. Bring an appetite.',
    'Pancakes. I know where my strengths are.',
  ],
  [
    'Early bird or night owl?',
    'Owl. I have never met 6 a.m. and I am fine with that.',
    'Early bird, but I keep quiet about it.',
    'Owl on weekends, grumpy bird on Mondays.',
  ],
  [
    'What is the bravest thing you have done?',
    'Moved here knowing exactly nobody.',
    'Sang karaoke sober.',
    'Quit a job I was good at but did not like.',
  ],
  [
    'What is always in your fridge?',
    'Four kinds of mustard and hope.',
    'Oat milk and leftover curry.',
    'Cheese. So much cheese.',
  ],
  [
    'What do you do on a rainy day?',
    'Blanket, tea, a film I have seen ten times.',
    'Bake something, then eat it too hot.',
    'Museum! Everyone else stays at home.',
  ],
  [
    'Which habit of yours would I have to get used to?',
    'I narrate what my cat is thinking.',
    'I am always ten minutes early.',
    'I read the last page first. Sorry.',
  ],
  [
    'What was the last thing that surprised you?',
    'A stranger paid for my coffee this week.',
    'How much I liked pottery class.',
    'This chat, honestly.',
  ],
  [
    'Beach, mountains or a big city?',
    'Mountains, with a beach at the end.',
    'Big city, but I need a park.',
    'Beach. I am solar powered.',
  ],
  [
    'What do your friends come to you for?',
    'Honest opinions and spare chargers.',
    'Planning trips. I love a good list.',
    'Bad puns and good soup.',
  ],
  [
    'What makes a kiss a good one?',
    'When nobody is in a hurry.',
    'A little smile halfway through.',
    'The second before it.',
  ],
];

/**
 * These moves also raise `drawn` in `afterMove`, and the two places have to agree: a move listed
 * only here would let the next draw repeat its question.
 */
const DRAWING: CardGameAction[] = [CardGameAction.Start, CardGameAction.Send];

/** An invitation comes with the first question already on its card. */
export const questionFor = ({drawn = 0}: GameState, action: CardGameAction): string | undefined =>
  DRAWING.includes(action) ? CARDS[drawn % CARDS.length]?.[0] : undefined;

/**
 * Compares the whole text, and `slice(1)` leaves out the question itself. A text that is on no
 * card gives an empty list.
 */
export const answersTo = (question: string): string[] =>
  CARDS.find(([text]) => text === question)?.slice(1) ?? [];

/**
 * Builds the state anew, so a field that a case leaves out is gone. That is why each case carries
 * `drawn` along.
 */
export const afterMove = (
  {drawn = 0}: GameState,
  action: CardGameAction,
  by: string,
  other: string,
): GameState => {
  switch (action) {
    // With `drawn` at 0 the invitation shows card 0 and leaves 1 behind, so the next draw shows
    // card 1. At 16, the number of cards, the remainder leads back to card 0.
    case CardGameAction.Start:
      return {status: CardGameStatus.Start, answeringUserId: other, drawn: drawn + 1};
    // Nothing is drawn here, and the status stays at Start until a Send, Answer or Skip makes it
    // Active.
    case CardGameAction.AcceptGame:
      return {status: CardGameStatus.Start, answeringUserId: by, drawn};
    // Whoever draws a card keeps the turn; Answer and Skip pass it on.
    case CardGameAction.Send:
      return {status: CardGameStatus.Active, answeringUserId: by, drawn: drawn + 1};
    case CardGameAction.Answer:
    case CardGameAction.Skip:
      return {status: CardGameStatus.Active, answeringUserId: other, drawn};
    // The count outlives the end, so a later game goes on with the next question.
    case CardGameAction.End:
      return {status: CardGameStatus.Stopped, endedBy: by, drawn};
  }
};

export const gameStatusFor = (
  {status, answeringUserId, endedBy}: GameState,
  member: string,
  haveBothWritten: boolean,
): ServerGameState => {
  // Before the first game both members must have written. Until then the answer is empty, without
  // even a false flag.
  if (!status) {
    return haveBothWritten ? {isStartAvailable: true} : {};
  }
  // After an end the member who ended the game gets true and the other one false; in a running
  // game the flag is absent.
  return {
    status,
    answeringUserId,
    ...(status === CardGameStatus.Stopped && {isStartAvailable: endedBy === member}),
  };
};
