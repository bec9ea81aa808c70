/*
 * Plays scripted replies to askAgainWhileSilent under fake timers, and checks when and how the
 * read ends and how many requests went out. Each call of `ask` takes the next reply, and silence
 * once the script has run out.
 */
import {askAgainWhileSilent} from './askAgainWhileSilent';

beforeAll(() => jest.useFakeTimers());

/** What a request ends with, and after how many seconds. */
type Reply = [seconds: number, outcome: string | Error];
const SILENCE: Reply = [30, new Error('timeout')];

// Repeats leave after 2.5, 7.5 and 17.5 seconds, so a second request answered in 1 second ends at
// 3.5. The next would leave at 37.5, but the first fails at 30: hence four silent requests.
test.each<{when: string; replies: Reply[]; end: Reply; isWanted?: boolean}>([
  {when: 'an answer in time is asked for once', replies: [[1, 'first']], end: [1, 'first']},
  {when: 'a lost request is sent again', replies: [SILENCE, [1, 'second']], end: [3.5, 'second']},
  {
    when: 'a slow answer still counts',
    replies: [
      [5, 'first'],
      [5, 'second'],
    ],
    end: [5, 'first'],
  },
  {
    when: 'a refused repeat spoils no slow answer',
    replies: [
      [5, 'first'],
      [0, new Error('used')],
    ],
    end: [5, 'first'],
  },
  {when: 'silence fails in the end', replies: [SILENCE, SILENCE, SILENCE, SILENCE], end: SILENCE},
  {when: 'nothing is sent for who has left', replies: [SILENCE], end: SILENCE, isWanted: false},
])('$when', async ({replies, end, isWanted = true}) => {
  const start = Date.now();
  let sent = 0;
  const ask = () => {
    const [seconds, outcome] = replies[sent++] ?? SILENCE;
    return new Promise((resolve, reject) =>
      setTimeout(outcome instanceof Error ? reject : resolve, seconds * 1000, outcome),
    );
  };
  // Serves success and failure alike, so one comparison covers both.
  const withTime = (outcome: unknown) => [(Date.now() - start) / 1000, outcome];
  const ended = askAgainWhileSilent(ask, () => isWanted).then(withTime, withTime);
  await jest.advanceTimersByTimeAsync(100_000);
  expect(await ended).toEqual(end);
  expect(sent).toBe(replies.length);
});
