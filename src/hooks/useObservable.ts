import {type DependencyList, useMemo} from 'react';
import type {Observable} from 'rxjs';
import {safeSubscribe} from '@/core/streams';
import {type Readable, useStore} from './useStore';

const latestOf = <T>(factory: () => Observable<T>, initialValue: T): Readable<T> => {
  let latest = initialValue;
  return {
    getState: () => latest,
    listen: listener => {
      const subscription = safeSubscribe(factory(), value => {
        latest = value;
        listener();
      });
      return () => subscription.unsubscribe();
    },
  };
};

/**
 * The latest value of a stream, subscribed while the component is mounted. When a dependency
 * changes it starts anew from `initialValue`. A stream that ends or fails leaves its last value.
 */
export function useObservable<T>(
  factory: () => Observable<T>,
  dependencies: DependencyList,
): T | undefined;
export function useObservable<T>(
  factory: () => Observable<T>,
  dependencies: DependencyList,
  initialValue: T,
): T;
export function useObservable<T>(
  factory: () => Observable<T>,
  dependencies: DependencyList,
  initialValue?: T,
) {
  // oxlint-disable-next-line react/use-memo, react/exhaustive-deps -- the list is the caller's.
  return useStore(useMemo(() => latestOf(factory, initialValue), dependencies));
}
