import {isRecord} from './mergeTrees';

export type ConfigTree = Record<string, unknown>;

/** What conditional values are chosen by. */
export type Facts = {
  platform: string;
  /** Two letters. */
  language: string;
  tags: readonly string[];
  vowels: readonly string[];
};

/** The values that a condition such as "tags(a,b)" lists after its opening text. */
export const getValuesFromCondition = (condition: string, prefix: string) =>
  condition
    .slice(prefix.length)
    .replace(')', '')
    .split(',')
    .filter(value => value !== '');

const conditions: [opening: string, holds: (values: string[], facts: Facts) => boolean][] = [
  ['platform(', (values, {platform}) => values.includes(platform)],
  ['tags(', (values, {tags}) => values.every(value => tags.includes(value))],
  ['without-tags(', (values, {tags}) => !values.some(value => tags.includes(value))],
  ['vowels(', (values, {vowels}) => values.some(value => vowels.includes(value))],
  ['languages(', (values, {language}) => values.includes(language)],
];

const holds = (condition: string, facts: Facts) =>
  conditions.some(
    ([opening, test]) =>
      condition.startsWith(opening) && test(getValuesFromCondition(condition, opening), facts),
  );

/** "@tags(a)@platform(ios)" asks for both. */
const allHold = (key: string, facts: Facts) =>
  key
    .replaceAll(' ', '')
    .split('@')
    .filter(condition => condition !== '')
    .every(condition => holds(condition, facts));

const isConditional = (value: ConfigTree) => {
  const keys = Object.keys(value);
  return keys.length > 0 && keys.every(key => key.startsWith('@'));
};

const choose = (value: ConfigTree, facts: Facts) => {
  const key = Object.keys(value).find(each => each !== '@default' && allHold(each, facts));
  return value[key ?? '@default'];
};

/**
 * A copy of the tree with each conditional value replaced by what applies. Lists and chosen values
 * are taken as they are.
 */
export const processConfig = (tree: ConfigTree, facts: Facts): ConfigTree =>
  Object.fromEntries(
    Object.entries(tree).map(([key, value]) => {
      if (!isRecord(value)) {
        return [key, value];
      }
      return [key, isConditional(value) ? choose(value, facts) : processConfig(value, facts)];
    }),
  );

/** The value at a dotted path, or nothing where the path leaves the tree. */
export const valueByPath = (tree: ConfigTree, path: string): unknown =>
  path === ''
    ? tree
    : path
        .split('.')
        .reduce<unknown>(
          (value, part) =>
            typeof value === 'object' && value !== null && Object.hasOwn(value, part)
              ? (value as ConfigTree)[part]
              : undefined,
          tree,
        );
