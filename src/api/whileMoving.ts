import type {OnUploadProgress} from './http';
import type {Path} from './path';
import {REQUEST_TIME} from './requestTimes';

const TICK = 1000;
/**
 * What counts as sent may still lie in the device's own buffers: so many bytes at most. For these a
 * slow network gets longer, a millisecond for so many. A photo of 400 KB passes at 75 kbit/s.
 */
const MOST_BUFFERED = 512 * 1024;
const SLOW_NETWORK = 32;
/** How long after that the server may still store a file that it has whole. */
const LATEST_SUCCESS = 120_000;

type Watch = {signal: AbortSignal; onUploadProgress: OnUploadProgress};

/** What was given up and may succeed yet, by the promise that tells whether it did. */
const late = new Map<Promise<boolean>, {path: Path; request: AbortController}>();

const lateTo = (path: Path) => [...late].filter(([, upload]) => upload.path === path);

const waitLonger = (path: Path, answer: Promise<unknown>, request: AbortController) => {
  const end = setTimeout(() => request.abort(), LATEST_SUCCESS);
  const success = answer.then(
    () => true,
    () => false,
  );
  late.set(success, {path, request});
  success.then(() => {
    late.delete(success);
    clearTimeout(end);
  });
};

/**
 * An upload may take as long as it moves. One that does not fails after half a minute, so that it
 * holds up nobody. When the whole file is out, its request stays open: see `lateUploads`.
 */
export const whileMoving = <T>(
  path: Path,
  onUploadProgress: OnUploadProgress | undefined,
  send: (watch: Watch) => Promise<T>,
) =>
  new Promise<T>((resolve, reject) => {
    const request = new AbortController();
    let sent = 0;
    let isWhole = false;
    let stillFor = 0;
    let isGivenUp = false;

    const answer = send({
      signal: request.signal,
      onUploadProgress: progress => {
        const {loaded, total = 0} = progress;
        sent = loaded;
        isWhole = loaded >= total;
        stillFor = 0;
        if (!isGivenUp) {
          onUploadProgress?.(progress);
        }
      },
    });

    const giveUp = () => {
      isGivenUp = true;
      reject(new Error('The upload does not move'));
      if (isWhole) {
        waitLonger(path, answer, request);
      } else {
        request.abort();
      }
    };
    // Counted, because a phone that sleeps sends nothing, and a timer would run out meanwhile.
    const clock = setInterval(() => {
      stillFor += TICK;
      if (stillFor >= REQUEST_TIME + Math.min(sent, MOST_BUFFERED) / SLOW_NETWORK) {
        clearInterval(clock);
        giveUp();
      }
    }, TICK);
    answer.finally(() => clearInterval(clock)).then(resolve, reject);
  });

/** Tells, once no upload to this path that was given up can succeed any more, whether one has. */
export const lateUploads = async (path: Path) =>
  (await Promise.all(lateTo(path).map(([success]) => success))).includes(true);

/** For who has found the file on the server: nothing more is expected of its upload. */
export const endLateUpload = (path: Path) => lateTo(path).at(-1)?.[1].request.abort();
