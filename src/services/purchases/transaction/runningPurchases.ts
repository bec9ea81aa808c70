import {BehaviorSubject, filter, firstValueFrom} from 'rxjs';

const running = new BehaviorSubject(0);

export const asRunningPurchase = <T>(purchase: () => Promise<T>) => {
  running.next(running.value + 1);
  return purchase().finally(() => running.next(running.value - 1));
};

/** Until a purchase has ended the store lists it as unfinished, and restoring would take it too. */
export const afterRunningPurchases = () => firstValueFrom(running.pipe(filter(count => !count)));
