import {logFailure} from './guard';

/**
 * Gives a function that runs asynchronous work one after the other, in the order of its calls: for
 * work that reads something stored and writes it back. What fails stops nothing that follows.
 */
export const makeTurns = () => {
  let last: Promise<unknown> = Promise.resolve();
  return (work: () => Promise<unknown>) => {
    last = last.then(work).catch(logFailure('Work that waited for its turn'));
  };
};
