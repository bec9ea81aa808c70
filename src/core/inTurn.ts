import {ignoreFailure, logFailure} from './guard';

/**
 * Gives a function that runs asynchronous work one after the other, in the order of its calls, and
 * hands each caller the outcome of their own. What fails stops nothing that follows.
 */
export const makeQueue = () => {
  let last: Promise<unknown> = Promise.resolve();
  return <T>(work: () => Promise<T>) => {
    const outcome = last.then(work);
    last = outcome.catch(ignoreFailure);
    return outcome;
  };
};

/** The same where nobody waits: for work that reads something stored and writes it back. */
export const makeTurns = () => {
  const inTurn = makeQueue();
  return (work: () => Promise<unknown>) => {
    inTurn(work).catch(logFailure('Work that waited for its turn'));
  };
};
