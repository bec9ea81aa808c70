import type {FiltersConfig} from './filtersState';

type Option = [id: string, text: string, description?: string];

const filter = (title: string, options: Option[]) => ({
  title,
  isMultiple: true,
  options: options.map(([id, text, description]) => ({
    id,
    text,
    ...(description && {meta: {description}}),
  })),
});

/** Offered while the server's own configuration cannot be had. */
export const builtInFiltersConfig: FiltersConfig = {
  'looking-for': filter("I'm Looking for", [
    ['woman', 'Woman'],
    ['man', 'Man'],
    ['non-binary', 'Non-binary'],
    ['woman-man', 'Woman + Man (couple)'],
    ['woman-woman', 'Woman + Woman (couple)'],
    ['man-man', 'Man + Man (couple)'],
    [
      'agender',
      'Agender',
      'A person who is agender sees themselves as neither man nor woman, has no gender identity, or no gender to express.',
    ],
    [
      'androgynous',
      'Androgynous',
      'A person who exhibits characteristics of both male and female genders. This can be expressed through their appearance, clothing, behavior, or other traits.',
    ],
    [
      'bigender',
      'Bigender',
      'A person who identifies with both male and female genders, or even a third gender.',
    ],
    [
      'gender-fluid',
      'Gender Fluid',
      'A person who does not identify with a single fixed gender; of or relating to a person having or expressing a fluid or unfixed gender identity.',
    ],
    [
      'gender-nonconforming',
      'Gender Nonconforming',
      'A person who does not conform to traditional gender roles or whose gender expression does not fit into a single category.',
    ],
    [
      'genderqueer',
      'Genderqueer',
      'A person who does not conform to traditional gender roles and may or may not identify with a particular sexual orientation, preferring to express their gender identity in a more fluid manner.',
    ],
    [
      'gender-questioning',
      'Gender Questioning',
      'A person who investigates or finds out their sexual identity.',
    ],
    [
      'intersex',
      'Intersex',
      'A person who are born with physical or biological sex characteristics that don’t fit the typical definitions of male or female. Intersex people may identify as male, female, both, or neither.',
    ],
  ]),
  desires: filter('Desires', [
    ['bdsm', 'BDSM'],
    ['casual', 'Casual'],
    ['couples', 'Couples'],
    ['dates', 'Dates'],
    ['dominant', 'Dominant'],
    ['foreplay', 'Foreplay'],
    ['friendship', 'Friendship'],
    ['group', 'Group'],
    ['kink', 'Kink'],
    ['poly', 'Poly'],
    ['sensual', 'Sensual'],
    ['single', 'Single'],
    ['submissive', 'Submissive'],
    ['texting', 'Texting'],
    ['threeway', 'Threeway'],
    ['watching', 'Watching'],
  ]),
  'relationship-preference': filter('Relationship Preference', [
    [
      'monoamorous',
      'Monoamorous',
      'A person who only have relationships with one person at a time.',
    ],
    [
      'polyamorous',
      'Polyamorous',
      'A person who have relationships with more than one person at the same time.',
    ],
    [
      'ambiamorous',
      'Ambiamorous',
      'A person who being open to either monogamous or non-monogamous relationships.',
    ],
  ]),
  'relationship-goals': filter('Relationship Goals', [
    ['long-term', 'Long-term Relationship'],
    ['short-term', 'Short-term Fun'],
    ['virtual-romance', 'Here to Chat'],
    ['friendship', 'New Friends'],
    ['future-marriage', 'Future Marriage'],
  ]),
};
