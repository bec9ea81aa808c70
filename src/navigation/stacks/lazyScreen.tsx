import {type ComponentType, useEffect, useState} from 'react';
import {defer, retry, timer} from 'rxjs';
import {logFailure} from '@/core/guard';
import {lazyPart} from '@/core/lazyPart';

const FIRST_PAUSE = 500;
const LONGEST_PAUSE = 4000;

const pause = (error: unknown, failures: number) => {
  if (failures === 1) {
    logFailure('Loading a screen')(error);
  }
  return timer(Math.min(FIRST_PAUSE * failures, LONGEST_PAUSE));
};

/**
 * A screen whose module is loaded when it first opens, and asked for as long as it stays open.
 * `Meanwhile` shows until then; after `preload` nobody sees it.
 */
export const lazyScreen = <Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  Meanwhile: ComponentType,
) => {
  const part = lazyPart(load);

  const LazyScreen = (props: Props) => {
    const [Screen, setScreen] = useState(part.loaded);
    useEffect(() => {
      const loading = defer(part.load)
        .pipe(retry({delay: pause}))
        .subscribe(Loaded => setScreen(() => Loaded));
      return () => loading.unsubscribe();
    }, []);
    return Screen ? <Screen {...props} /> : <Meanwhile />;
  };
  return Object.assign(LazyScreen, {preload: part.load});
};
