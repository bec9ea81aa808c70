import {type DependencyList, useEffect, useState} from 'react';
import type {Observable} from 'rxjs';
import {safeSubscribe} from '@/core/streams';

/**
 * The latest value of a stream, subscribed while the component is mounted and anew when a
 * dependency changes. A stream that ends or fails leaves its last value.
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
  const [value, setValue] = useState(initialValue);
  useEffect(() => {
    const subscription = safeSubscribe(factory(), next => setValue(() => next));
    return () => subscription.unsubscribe();
  }, dependencies);
  return value;
}
