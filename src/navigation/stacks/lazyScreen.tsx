import {type ComponentType, lazy, Suspense, useState} from 'react';
import {loadPatiently} from '@/core/loadPatiently';

export type LoadScreen<Props = object> = () => Promise<ComponentType<Props>>;

/**
 * A screen whose module is loaded when it first opens. Once loaded it shows without a gap, so
 * `preload` those that open often. `Meanwhile` shows until then, nothing without it.
 */
export const lazyScreen = <Props extends object>(
  load: LoadScreen<Props>,
  Meanwhile?: ComponentType,
) => {
  let loaded: ComponentType<Props> | undefined;
  let loading: Promise<{default: ComponentType<Props>}> | undefined;
  const preload = () => {
    loading ??= loadPatiently(load).then(
      Screen => {
        loaded = Screen;
        return {default: Screen};
      },
      error => {
        loading = undefined;
        throw error;
      },
    );
    return loading;
  };
  const Later = lazy(preload);
  // Not inside the component: the compiler would move it out of reach of `loaded`.
  const choose = (): ComponentType<Props> => loaded ?? Later;

  const LazyScreen = (props: Props) => {
    // Chosen once: a change of the component would throw the screen's state away.
    const [Screen] = useState(choose);
    return (
      <Suspense fallback={Meanwhile && <Meanwhile />}>
        <Screen {...props} />
      </Suspense>
    );
  };
  return Object.assign(LazyScreen, {preload});
};
