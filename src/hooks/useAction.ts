import {useRef, useState} from 'react';
import {isDropped} from '@/core/dropped';
import {logFailure} from '@/core/guard';

/**
 * The work behind a press. `run` does nothing while an earlier run lasts. What `work` throws goes to
 * `onFailure`, which tells the member; work that was dropped with its member ends without a word.
 * The work goes on when the component has gone.
 */
export const useAction = <Args extends unknown[]>(
  work: (...args: Args) => Promise<unknown>,
  onFailure: (error: unknown) => void = logFailure('The work behind a press'),
) => {
  const [isRunning, setRunning] = useState(false);
  // Two presses can come before the next drawing.
  const isTaken = useRef(false);

  const run = (...args: Args) => {
    if (isTaken.current) {
      return;
    }
    isTaken.current = true;
    setRunning(true);
    new Promise(resolve => resolve(work(...args)))
      .catch(error => isDropped(error) || onFailure(error))
      .finally(() => {
        isTaken.current = false;
        setRunning(false);
      });
  };
  return {run, isRunning};
};
