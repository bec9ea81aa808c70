/*
 * Turns the flat text parameters of the remote service into values by path, keeps them in storage
 * and lays them over a configuration tree. After a successful fetch the loader calls
 * `loadFetchedValues`, which also renews the cache; when that fails it turns to
 * `loadCachedValues`. Both return the same kind of map, which `mergeConfigWithFirebaseValues` then
 * applies.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import {remoteConfiguration} from '@/platform/remoteConfiguration';
import {safetyJsonParse} from '../persistence/safetyJsonParse';
import type {ConfigTree} from './conditions';
import {isRecord} from './mergeTrees';

/** Values by their dotted path in the configuration tree. */
export type RemoteValues = Map<string, unknown>;

const PREFIX = 'vazevidi__';
const CACHED_NAMES = 'firebase-cache.keys';
const cacheKeyOf = (name: string) => `firebase-cache.${name}`;

/** "vazevidi__features__chats_enabled" stands for "features.chats-enabled". */
export const pathForFirebaseKey = (name: string) =>
  name
    .slice(PREFIX.length)
    .split('__')
    .filter(part => part !== '')
    .map(part => part.replaceAll('_', '-'))
    .join('.');

const readCachedNames = async () => {
  const names = safetyJsonParse(await AsyncStorage.getItem(CACHED_NAMES));
  return Array.isArray(names) ? names.map(String) : [];
};

const parse = (text: string, complaint: string) => {
  const value = safetyJsonParse(text);
  if (value === undefined) {
    // oxlint-disable-next-line no-console -- for whoever edits the remote values.
    console.warn(complaint);
  }
  return value;
};

/** What the service gave last. It is kept for starts without a network. */
export const loadFetchedValues = async (): Promise<RemoteValues> => {
  const parameters = Object.entries(await remoteConfiguration.getAll()).filter(([name]) =>
    name.startsWith(PREFIX),
  );
  // Only undefined marks a failed parse; false, 0 and null are values and stay.
  const fetched = parameters
    .map(([name, text]) => ({
      name,
      value: parse(text, `Firebase value for key '${name}' has been skipped`),
    }))
    .filter(({value}) => value !== undefined);

  const kept = new Set(fetched.map(({name}) => name));
  // Must be read before the list is overwritten below, or the entries of vanished parameters could
  // no longer be found.
  const stale = (await readCachedNames()).filter(name => !kept.has(name));
  // The list also names parameters that did not parse. They have no entry, and reading the cache
  // passes over them.
  await AsyncStorage.multiSet([
    [CACHED_NAMES, JSON.stringify(parameters.map(([name]) => name))],
    ...fetched.map(({name, value}): [string, string] => [cacheKeyOf(name), JSON.stringify(value)]),
  ]);
  await AsyncStorage.multiRemove(stale.map(cacheKeyOf));
  return new Map(fetched.map(({name, value}) => [pathForFirebaseKey(name), value]));
};

export const loadCachedValues = async (): Promise<RemoteValues> => {
  const names = await readCachedNames();
  const values: RemoteValues = new Map();
  for (const [index, [, text]] of (await AsyncStorage.multiGet(names.map(cacheKeyOf))).entries()) {
    // Relies on `multiGet` answering in the order of the names.
    const name = names[index] ?? '';
    const value = text && parse(text, `Cached value for key '${name}' has invalid format`);
    if (text && value !== undefined) {
      values.set(pathForFirebaseKey(name), value);
    }
  }
  return values;
};

/**
 * Copies only the records along the path and shares the rest. Anything else in the way, such as
 * null, gives way to a new record. Values apply in the map's order, so `links` after `links.terms`
 * replaces both.
 */
const withValueAt = (
  tree: ConfigTree,
  [part = '', ...rest]: string[],
  value: unknown,
): ConfigTree => {
  const member = tree[part];
  return {
    ...tree,
    [part]: rest.length ? withValueAt(isRecord(member) ? member : {}, rest, value) : value,
  };
};

/** A copy of the tree in which each value stands at its path; the tree itself stays as it is. */
export const mergeConfigWithFirebaseValues = (tree: ConfigTree, values: RemoteValues) =>
  [...values].reduce((merged, [path, value]) => withValueAt(merged, path.split('.'), value), tree);
