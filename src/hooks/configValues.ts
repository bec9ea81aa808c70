import isEqual from 'fast-deep-equal';
import {useMemo} from 'react';
import {combineLatest} from 'rxjs';
import {ConfigResolver} from '@/core/config';
import {safeSubscribe} from '@/core/streams';
import {type Readable, useStore} from './useStore';

/** Dotted paths in the configuration, by the name that each value gets. */
export type ConfigPaths = Record<string, string>;

const valuesAt = (paths: ConfigPaths) => {
  const resolver = ConfigResolver.shared();
  return combineLatest(
    Object.fromEntries(
      Object.entries(paths).map(([name, path]) => [name, resolver.paramWithPath(path)]),
    ),
  );
};

const readableValuesAt = (paths: ConfigPaths): Readable<object> => {
  let known = {};
  const listen = (listener: () => void) => {
    const subscription = safeSubscribe(valuesAt(paths), values => {
      if (!isEqual(known, values)) {
        known = values;
        listener();
      }
    });
    return () => subscription.unsubscribe();
  };
  // Listening for a moment brings what is known already.
  const stop = listen(() => {});
  stop();
  return {getState: () => known, listen};
};

/**
 * Configuration values as they apply to this device and member, there at the first drawing when the
 * configuration is, and kept up to date: `useConfigValues({scopes: 'facebook.scopes'})`.
 */
export const useConfigValues = <Values extends object>(paths: ConfigPaths) => {
  const key = JSON.stringify(paths);
  const values = useMemo(() => readableValuesAt(JSON.parse(key)), [key]);
  return useStore(values) as Partial<Values>;
};
