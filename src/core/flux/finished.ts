import {DROPPED} from '../dropped';
import type {Completion} from './actions';

export type Ending = {as: 'done' | 'dropped'} | {as: 'failed'; error: unknown};

/** An action that is given such a completion tells `onEnd` of its end, in place of each step. */
export type Wait = Completion & {onEnd?: (ending: Ending) => void};

/**
 * The one way to wait for an action: `await finished(done => actions.get(done))`. It settles once,
 * at the action's real end. A failure rejects with its error; a dropped action rejects with
 * `DROPPED`, at the moment its member leaves, so that the steps after it do not run.
 */
export const finished = (run: (completion: Completion) => void) =>
  new Promise<void>((resolve, reject) => {
    const onEnd = (ending: Ending) => {
      if (ending.as === 'done') {
        resolve();
      } else {
        reject(ending.as === 'failed' ? ending.error : DROPPED);
      }
    };
    run(Object.assign((error?: unknown) => onEnd(endingOf(error)), {onEnd}));
  });

export const endingOf = (error: unknown): Ending => (error ? {as: 'failed', error} : {as: 'done'});
