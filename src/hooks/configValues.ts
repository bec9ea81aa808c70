import isEqual from 'fast-deep-equal';
import {useEffect, useState} from 'react';
import {combineLatest} from 'rxjs';
import {ConfigResolver} from '@/core/config';
import {safeSubscribe} from '@/core/streams';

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

const knownValuesAt = (paths: ConfigPaths) => {
  let known = {};
  safeSubscribe(valuesAt(paths), values => {
    known = values;
  }).unsubscribe();
  return known;
};

/**
 * Configuration values as they apply to this device and member, there at the first drawing when the
 * configuration is, and kept up to date: `useConfigValues({scopes: 'facebook.scopes'})`.
 */
export const useConfigValues = <Values extends object>(paths: ConfigPaths) => {
  const key = JSON.stringify(paths);
  const [held, setHeld] = useState(() => ({key, values: knownValuesAt(paths)}));
  useEffect(() => {
    const subscription = safeSubscribe(valuesAt(paths), values =>
      setHeld(last => (isEqual(last, {key, values}) ? last : {key, values})),
    );
    return () => subscription.unsubscribe();
  }, [key]);
  return (held.key === key ? held.values : knownValuesAt(paths)) as Partial<Values>;
};
