/** What members say: short, friendly, and rarely the same twice in a row. */

const pick = (lines: string[], turn: number) => lines[turn % lines.length] ?? '';

/**
 * The lines are in conversational order: with rising turns, even ones belong to one speaker and
 * odd ones to the other. There are nineteen, so turn 19 starts again at the greeting, this time
 * from the other side; a line added in the middle shifts who says what.
 */
const CHATTER = [
  'Hey! How is your week going?',
  'Pretty good, finally some sun ☀️',
  'Did you do anything nice at the weekend?',
  'Went up to the lighthouse, then far too much pizza.',
  'That sounds perfect, actually.',
  'What about you?',
  'Mostly a sofa and a very needy cat.',
  'Haha, the dream.',
  'Do you have a favourite spot in the city?',
  'The little bookshop near the park. They have tea.',
  'I love that place!',
  'Then we have probably fought over the same armchair.',
  'I would have let you win 😄',
  'Good to know for next time.',
  'Are you more of a dinner or a brunch person?',
  'Brunch. It is two meals and nobody judges.',
  'Strong argument.',
  'I have more of those, if you are interested.',
  'I am listening…',
];

/**
 * The first matching rule wins, so the order is the priority. "Hey, how are you?" fits the first
 * and the third rule and gets a reply from the first; the bare question mark stands last, to catch
 * only questions without a better match. The patterns have no g flag, so test keeps no position
 * between calls.
 */
const REPLIES: {to: RegExp; lines: string[]}[] = [
  {
    to: /\b(how are you|how's it going|how is it going|how are things|what's up)\b/i,
    lines: [
      'Doing well, thank you! A bit sleepy, very caffeinated. You?',
      'Good! Just came back from a run, so be impressed. How about you?',
      'Better now that you wrote 😊',
    ],
  },
  {
    to: /\b(coffee|dinner|drink|date|meet|tonight|tomorrow|weekend)\b/i,
    lines: [
      'I would like that. I know a place with very good cake.',
      'Saturday could work! Afternoon?',
      'Yes, as long as you let me choose the music on the way 😄',
    ],
  },
  {
    to: /^\s*(hi|hey|hello|hola|good (morning|evening|afternoon))\b/i,
    lines: [
      'Hey you! Nice to hear from you 😊',
      'Hi! I was just looking at your profile. How is your day?',
      'Hello hello! What are you up to?',
    ],
  },
  {
    to: /\b(beautiful|pretty|cute|gorgeous|handsome|lovely|hot)\b/i,
    lines: [
      'Okay, now I am blushing.',
      'You are not so bad yourself 😉',
      'Aww. Flattery works on me, be warned.',
    ],
  },
  {
    to: /\?\s*$/,
    lines: [
      'Good question! Let me say yes and see what happens.',
      'Hmm. Ask me again over coffee?',
      'Honestly? I change my mind about that every week. What do you think?',
      'Depends on the day, but today: definitely.',
    ],
  },
];

/**
 * Used when no rule in REPLIES matches, which includes an empty text.
 */
const ANSWERS = [
  'Haha, I like how you think.',
  'Tell me more!',
  'That made me smile 😄',
  'Really? I would not have guessed.',
  'Same here, honestly.',
  'Okay, that is a good one.',
  'You have my full attention now.',
  'I was hoping you would say that.',
];

const TO_PHOTOS = [
  'Wow, where was that?',
  'Great picture! You look happy.',
  'Okay, now I want to be there too 😍',
];

const COMPANION = [
  'I was just thinking about you. What are you doing right now?',
  'Mmm, tell me more. I have all evening 😉',
  'You always know what to say.',
  'If I were there now, where would you take me?',
  'That is sweet. I like the way you talk to me.',
  'Close your eyes for a second. Now tell me what you see.',
  'You make me curious, you know that?',
];

export const COMPANION_GREETING =
  'Hey, I am Veya 💜 I am an AI companion, and I am always awake. How was your day?';
export const COMPANION_PHOTO = 'I took this one just for you…';

/** A line of a conversation that has been going on for a while. */
export const smallTalk = (turn: number) => pick(CHATTER, turn);

/**
 * Goes through the lines strictly by turn, whatever the member wrote; the same turn gives the same
 * line.
 */
export const companionAnswer = (turn: number) => pick(COMPANION, turn);

export const answerToPhoto = (turn: number) => pick(TO_PHOTOS, turn);

/**
 * With "Hello there" and turn 4, the greeting rule is the first to match and 4 % 3 picks its
 * second line. Turns should be whole numbers from 0 up: a negative one can miss the list and then
 * yields an empty string.
 */
export const answerTo = (text: string, turn: number) =>
  pick(REPLIES.find(({to}) => to.test(text))?.lines ?? ANSWERS, turn);
