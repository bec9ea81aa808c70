/*
 * Plays uploads on a fake clock and checks when each ends, how, and whether its request was
 * aborted by then. `upload` stands in for network and server: it reports progress at the given
 * seconds and answers at `answeredAt`, or not at all. Uploads given up stay listed in the module
 * under test, so each test runs its clock until they have ended.
 */
import {lateUploads, whileMoving} from './whileMoving';

beforeAll(() => jest.useFakeTimers());

const PATH = '/users/9/photos';
const KB = 1024;

const secondsSince = (start: number) => Math.round((Date.now() - start) / 1000);

type Sent = [second: number, loaded: number];

/** Uploads a file and tells when and how that ended; `answeredAt` is in seconds, too. */
const upload = (total: number, steps: Sent[], answeredAt = Number.POSITIVE_INFINITY) => {
  const start = Date.now();
  let isAborted = false;
  const ended = whileMoving(PATH, undefined, ({signal, onUploadProgress}) => {
    for (const [second, loaded] of steps) {
      setTimeout(() => onUploadProgress({loaded, total}), second * 1000);
    }
    return new Promise<string>((resolve, reject) => {
      signal.addEventListener('abort', () => {
        isAborted = true;
        reject(new Error('aborted'));
      });
      // A timer with an infinite delay would fire at once, so a server that never answers gets
      // none.
      if (Number.isFinite(answeredAt)) {
        setTimeout(resolve, answeredAt * 1000, 'stored');
      }
    });
  }).then(
    () => 'stored',
    (error: Error) => error.message,
  );
  // `isAborted` is read at the moment the upload ends; an abort that follows later does not show
  // here.
  return ended.then(as => ({as, after: secondsSince(start), isAborted}));
};

const STUCK = 'The upload does not move';

// Bytes reported as sent lengthen the 30 seconds by a millisecond per 32: 400 KB add 12.8 seconds,
// so an answer at 42 is in time. 8 KB add 0.256, which the one-second tick rounds up to 31.
test.each<{when: string; total: number; steps: Sent[]; answeredAt?: number; end: object}>([
  {
    when: 'a file that moves is never too slow',
    total: 90 * KB,
    steps: [
      [29, 30 * KB],
      [58, 60 * KB],
      [87, 90 * KB],
    ],
    answeredAt: 110,
    end: {as: 'stored', after: 110},
  },
  {
    when: 'one that never starts is broken off',
    total: 90 * KB,
    steps: [],
    end: {as: STUCK, after: 30, isAborted: true},
  },
  {
    when: 'so is one that stops on the way',
    total: 90 * KB,
    steps: [[20, 8 * KB]],
    end: {as: STUCK, after: 50, isAborted: true},
  },
  {
    when: 'a big photo that the device took at once may still be on its way',
    total: 400 * KB,
    steps: [[1, 400 * KB]],
    answeredAt: 42,
    end: {as: 'stored', after: 42},
  },
  {
    when: 'a whole file without an answer is given up, but not broken off',
    total: 8 * KB,
    steps: [[1, 8 * KB]],
    answeredAt: 50,
    end: {as: STUCK, after: 31, isAborted: false},
  },
])('$when', async ({total, steps, answeredAt, end}) => {
  const ended = upload(total, steps, answeredAt);
  // The async form lets promise callbacks run between the timers.
  await jest.advanceTimersByTimeAsync(120_000);
  expect(await ended).toMatchObject(end);
});

test.each([
  {answeredAt: 50, hasSucceeded: true, after: 50},
  // Nobody waits for a server that never answers.
  {answeredAt: undefined, hasSucceeded: false, after: 151},
])('an upload given up may succeed late: $hasSucceeded', async ({answeredAt, ...end}) => {
  const start = Date.now();
  upload(8 * KB, [[1, 8 * KB]], answeredAt);
  await jest.advanceTimersByTimeAsync(40_000);
  expect(await lateUploads('/dialogs/usermedia/12/9')).toBe(false);
  // Asked at second 40, after the upload was given up at 31. Without an answer the request is
  // aborted 120 seconds after that, at 151.
  const known = lateUploads(PATH).then(hasSucceeded => ({
    hasSucceeded,
    after: secondsSince(start),
  }));
  await jest.advanceTimersByTimeAsync(160_000);
  expect(await known).toEqual(end);
});
