import type {Completion} from './actions';

/** An action as a promise: `finished(done => actions.get(done))`. Its error rejects. */
export const finished = (run: (completion: Completion) => void) =>
  new Promise<void>((resolve, reject) => run(error => (error ? reject(error) : resolve())));
