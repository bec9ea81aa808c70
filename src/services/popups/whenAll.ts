import {combineLatest, filter, type Observable, take} from 'rxjs';

/** Emits once, at the first moment at which all conditions hold together. */
export const whenAll = (conditions: Observable<unknown>[]) =>
  combineLatest(conditions).pipe(
    filter(values => values.every(Boolean)),
    take(1),
  );
