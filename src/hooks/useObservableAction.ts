import {type DependencyList, useCallback} from 'react';
import type {Observable} from 'rxjs';
import {safeSubscribe} from '@/core/streams';

/**
 * A function that runs the stream which `factory` makes of its arguments. The work goes on after its
 * component has gone: a sign-out must not stop half-way because its sheet closes.
 */
export const useObservableAction = <Args extends unknown[]>(
  factory: (...args: Args) => Observable<unknown>,
  dependencies: DependencyList,
) =>
  useCallback(
    (...args: Args) => {
      safeSubscribe(factory(...args));
    },
    // oxlint-disable-next-line react/use-memo, react/exhaustive-deps -- the list is the caller's.
    dependencies,
  );
