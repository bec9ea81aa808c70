import {afterInteractions} from '@/core/afterInteractions';
import {ignoreFailure} from '@/core/guard';
import type {RouteName} from './routes';

type Preload = () => Promise<unknown>;

/** Two stacks may each have a screen for one name. */
const preloads = new Map<string, Preload[]>();

export const offerPreload = (name: string, preload: Preload) => {
  preloads.set(name, [...(preloads.get(name) ?? []), preload]);
};

/** Loads the screens when the interface has come to rest, so that they open without a gap. */
export const preloadRoutes = (names: readonly RouteName[]) =>
  afterInteractions(() => {
    for (const preload of names.flatMap(name => preloads.get(name) ?? [])) {
      preload().catch(ignoreFailure);
    }
  });
