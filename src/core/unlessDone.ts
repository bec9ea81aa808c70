import {isDropped} from './dropped';
import {timeInterval} from './timeInterval';
import {within} from './within';

const SHORT_LOOK = 3 * timeInterval.second;

/**
 * For a press that must neither be repeated on a guess nor be called a failure when only its answer
 * was lost: `await unlessDone(finished(done => actions.buy(done)), hasBought)`. After a failure
 * `isDone` asks the server once how things stand. It rejects when the work is not done, or when
 * nobody can tell. Whoever only says so need not wait long for that; whoever acts on it, or lets the
 * member pay again, gives the look the time of any request: `unlessDone(work, isDone, REQUEST_TIME)`.
 */
export const unlessDone = async (
  work: Promise<unknown>,
  isDone: (error: unknown) => Promise<boolean>,
  longestLook = SHORT_LOOK,
) => {
  try {
    await work;
  } catch (error) {
    if (isDropped(error) || !(await within(longestLook, isDone(error)))) {
      throw error;
    }
  }
};
