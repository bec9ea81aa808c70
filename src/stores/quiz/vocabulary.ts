import type {ServerAnswer} from '@/api/records';

const option = (id: string, text: string, description?: string): ServerAnswer =>
  description ? {id, text, meta: {description}} : {id, text};

/** Gender identities that not everybody knows; both the questionnaire and the filters explain them. */
export const EXPLAINED_GENDERS = [
  option(
    'agender',
    'Agender',
    'A person who is agender sees themselves as neither man nor woman, has no gender identity, or no gender to express.',
  ),
  option(
    'androgynous',
    'Androgynous',
    'A person who exhibits characteristics of both male and female genders. This can be expressed through their appearance, clothing, behavior, or other traits.',
  ),
  option(
    'bigender',
    'Bigender',
    'A person who identifies with both male and female genders, or even a third gender.',
  ),
  option(
    'gender-fluid',
    'Gender Fluid',
    'A person who does not identify with a single fixed gender; of or relating to a person having or expressing a fluid or unfixed gender identity.',
  ),
  option(
    'gender-nonconforming',
    'Gender Nonconforming',
    'A person who does not conform to traditional gender roles or whose gender expression does not fit into a single category.',
  ),
  option(
    'genderqueer',
    'Genderqueer',
    'A person who does not conform to traditional gender roles and may or may not identify with a particular sexual orientation, preferring to express their gender identity in a more fluid manner.',
  ),
  option(
    'gender-questioning',
    'Gender Questioning',
    'A person who investigates or finds out their sexual identity.',
  ),
  option(
    'intersex',
    'Intersex',
    'A person who are born with physical or biological sex characteristics that don’t fit the typical definitions of male or female. Intersex people may identify as male, female, both, or neither.',
  ),
];

export const GENDER_IDENTITIES = [
  option('woman', 'Woman'),
  option('man', 'Man'),
  option('non-binary', 'Non-binary'),
  ...EXPLAINED_GENDERS,
];

export const SEXUAL_ORIENTATIONS: ServerAnswer[] = [
  option('straight', 'Straight'),
  {id: 'gay-lesbian', text: 'Gay/Lesbian', meta: {options: {man: 'Gay', woman: 'Lesbian'}}},
  option('bisexual', 'Bisexual'),
  option('queer', 'Queer'),
  option(
    'heteroflexible',
    'Heteroflexible',
    'A person who is mostly attracted to another gender, and now and then to their own.',
  ),
  option(
    'homoflexible',
    'Homoflexible',
    'A person who is mostly attracted to their own gender, and now and then to another.',
  ),
  option('pansexual', 'Pansexual', 'A person whose attraction does not depend on anyone’s gender.'),
  option('fluid', 'Fluid', 'A person whose attraction changes over time or with the situation.'),
  option(
    'questioning',
    'Questioning',
    'A person who is still exploring whom they are attracted to.',
  ),
];

export const SEXUAL_IDENTITIES = [
  option('asexual', 'Asexual', 'A person who feels little or no sexual attraction to others.'),
  option('autosexual', 'Autosexual', 'A person who is attracted to themselves above all.'),
  option(
    'aromantic',
    'Aromantic',
    'A person who feels little or no romantic attraction to others.',
  ),
  option(
    'bicurious',
    'Bicurious',
    'A person who is curious about experiences with more than one gender.',
  ),
  option(
    'demisexual',
    'Demisexual',
    'A person who feels sexual attraction only after an emotional bond has grown.',
  ),
  option(
    'graysexual',
    'Graysexual',
    'A person who feels sexual attraction rarely, faintly or only in some situations.',
  ),
  option(
    'hypersexual',
    'Hypersexual',
    'A person whose sexual desire is stronger than most people’s.',
  ),
  option(
    'pomosexual',
    'Pomosexual',
    'A person who does not find themselves in any of the usual labels of orientation.',
  ),
  option(
    'sapiosexual',
    'Sapiosexual',
    'A person who is attracted to intelligence before anything else.',
  ),
];

export const RELATIONSHIP_PREFERENCES = [
  option(
    'monoamorous',
    'Monoamorous',
    'A person who only have relationships with one person at a time.',
  ),
  option(
    'polyamorous',
    'Polyamorous',
    'A person who have relationships with more than one person at the same time.',
  ),
  option(
    'ambiamorous',
    'Ambiamorous',
    'A person who being open to either monogamous or non-monogamous relationships.',
  ),
];

export const PARTNER_ANSWERS = [
  option('single', "I'm Single"),
  option('have-partner', 'I Have a Partner / Partners'),
];

export const DESIRES = [
  option('bdsm', 'BDSM'),
  option('casual', 'Casual'),
  option('couples', 'Couples'),
  option('dates', 'Dates'),
  option('dominant', 'Dominant'),
  option('foreplay', 'Foreplay'),
  option('friendship', 'Friendship'),
  option('group', 'Group'),
  option('kink', 'Kink'),
  option('poly', 'Poly'),
  option('sensual', 'Sensual'),
  option('single', 'Single'),
  option('submissive', 'Submissive'),
  option('texting', 'Texting'),
  option('threeway', 'Threeway'),
  option('watching', 'Watching'),
];

export const LOOKING_FOR = [
  option('woman', 'Woman'),
  option('man', 'Man'),
  option('non-binary', 'Non-binary'),
  option('woman-man', 'Woman + Man (couple)'),
  option('woman-woman', 'Woman + Woman (couple)'),
  option('man-man', 'Man + Man (couple)'),
];

export const RELATIONSHIP_GOALS = [
  option('long-term', 'Long-term Relationship'),
  option('short-term', 'Short-term Fun'),
  option('virtual-romance', 'Here to Chat'),
  option('friendship', 'New Friends'),
  option('future-marriage', 'Future Marriage'),
];
