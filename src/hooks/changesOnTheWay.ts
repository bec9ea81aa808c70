import {valueHolder} from '@/core/state/valueHolder';
import {useObservable} from './useObservable';

/**
 * What editors have sent and the server has yet to answer. The stores take a change with its answer;
 * an editor that opens before that begins with the change, or its own save would take it back.
 */
export const changesOnTheWay = <Fields extends object>() => {
  const holder = valueHolder<'changes', readonly Fields[]>('changes', []);
  const laidOver = (stored: Fields, changes: readonly Fields[]): Fields =>
    Object.assign({}, stored, ...changes);
  return {
    /** The result is called with the answer, good or bad. */
    add(change: Fields) {
      holder.setChanges([...holder.changes, change]);
      return () => holder.setChanges(holder.changes.filter(other => other !== change));
    },
    over: (stored: Fields) => laidOver(stored, holder.changes),
    useOver: (stored: Fields) =>
      laidOver(
        stored,
        useObservable(() => holder.changes$, [], holder.changes),
      ),
  };
};
