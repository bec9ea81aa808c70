import {isDropped} from './dropped';
import {timeInterval} from './timeInterval';
import {within} from './within';

const LONGEST_LOOK = 3 * timeInterval.second;

/**
 * For a press that must neither be repeated on a guess nor be called a failure when only its answer
 * was lost: `await unlessDone(finished(done => actions.buy(done)), hasBought)`. After a failure
 * `isDone` asks the server once how things stand. It rejects when the work is not done, or when
 * nobody can tell.
 */
export const unlessDone = async (
  work: Promise<unknown>,
  isDone: (error: unknown) => Promise<boolean>,
) => {
  try {
    await work;
  } catch (error) {
    if (isDropped(error) || !(await within(LONGEST_LOOK, isDone(error)))) {
      throw error;
    }
  }
};
