import {
  GenderIdentityPreferences as Identity,
  LookingForPreferences as LookingFor,
  SexualOrientationPreferences as Orientation,
  UserGender,
} from '@/api/enumerations';
import type {SearchFilters} from '../filters/filtersState';

/** Who searches. What is not known yet narrows nothing. */
export type Searcher = {gender?: string; genderIdentity?: string};

const EITHER_PARTNER = ['true', 'false'];
const WITH_PARTNER = ['true'];

type Wanted = {
  genderAtBirth: string[];
  genderIdentity: string[];
  partner: string[];
  partnerGenderIdentityWoman?: string;
  partnerGenderIdentityMan?: string;
};

const COUPLES_AND_SINGLES: Record<string, Wanted> = {
  [LookingFor.Man]: {
    genderAtBirth: [UserGender.Male],
    genderIdentity: [Identity.Man],
    partner: EITHER_PARTNER,
  },
  [LookingFor.Woman]: {
    genderAtBirth: [UserGender.Female],
    genderIdentity: [Identity.Woman],
    partner: EITHER_PARTNER,
  },
  [LookingFor.WomanMan]: {
    genderAtBirth: [UserGender.Female, UserGender.Male],
    genderIdentity: [Identity.Woman, Identity.Man],
    partner: WITH_PARTNER,
    partnerGenderIdentityWoman: Identity.Man,
    partnerGenderIdentityMan: Identity.Woman,
  },
  [LookingFor.WomanWoman]: {
    genderAtBirth: [UserGender.Female],
    genderIdentity: [Identity.Woman],
    partner: WITH_PARTNER,
    partnerGenderIdentityWoman: Identity.Woman,
  },
  [LookingFor.ManMan]: {
    genderAtBirth: [UserGender.Male],
    genderIdentity: [Identity.Man],
    partner: WITH_PARTNER,
    partnerGenderIdentityMan: Identity.Man,
  },
};

const everyOrientation = Object.values(Orientation);

/** Of men and of women: who may be interested in this member. */
const orientationsFor = ({gender, genderIdentity}: Searcher) => {
  const isBinary = genderIdentity === Identity.Man || genderIdentity === Identity.Woman;
  const without = (left: string) => everyOrientation.filter(one => !isBinary || one !== left);
  const isMale = gender === UserGender.Male;
  return {
    ofMen: without(isMale ? Orientation.Straight : Orientation.GayLesbian),
    ofWomen: without(isMale ? Orientation.GayLesbian : Orientation.Straight),
  };
};

const add = (set: Set<string>, values: readonly (string | undefined)[]) =>
  values.forEach(value => value && set.add(value));

/** The members that the choices stand for, as the search understands it. */
export const whoIsLookedFor = (
  choices: readonly string[],
  searcher: Searcher,
  isNonBinaryWithBinary = false,
) => {
  const genderAtBirth = new Set<string>();
  const genderIdentity = new Set<string>();
  const sexualOrientationMal = new Set<string>();
  const sexualOrientationFem = new Set<string>();
  const partner = new Set<string>();
  const partnerGenderIdentityMan = new Set<string>();
  const partnerGenderIdentityWoman = new Set<string>();
  const {ofMen, ofWomen} = orientationsFor(searcher);
  for (const choice of choices) {
    const known = COUPLES_AND_SINGLES[choice];
    if (known) {
      add(genderAtBirth, known.genderAtBirth);
      add(genderIdentity, known.genderIdentity);
      add(partner, known.partner);
      add(partnerGenderIdentityWoman, [known.partnerGenderIdentityWoman]);
      add(partnerGenderIdentityMan, [known.partnerGenderIdentityMan]);
      add(sexualOrientationMal, known.genderAtBirth.includes(UserGender.Male) ? ofMen : []);
      add(sexualOrientationFem, known.genderAtBirth.includes(UserGender.Female) ? ofWomen : []);
    } else {
      const isWidened = isNonBinaryWithBinary && choice === LookingFor.NonBinary;
      add(genderAtBirth, [UserGender.Female, UserGender.Male]);
      add(genderIdentity, [choice, ...(isWidened ? [Identity.Woman, Identity.Man] : [])]);
      add(partner, EITHER_PARTNER);
      add(sexualOrientationMal, everyOrientation);
      add(sexualOrientationFem, everyOrientation);
    }
  }
  return {
    genderIdentity: [...genderIdentity],
    genderAtBirth: [...genderAtBirth],
    sexualOrientationMal: [...sexualOrientationMal],
    sexualOrientationFem: [...sexualOrientationFem],
    ...(partner.size > 0 && {partner: [...partner]}),
    ...(partnerGenderIdentityMan.size > 0 && {
      partnerGenderIdentityMan: [...partnerGenderIdentityMan],
    }),
    ...(partnerGenderIdentityWoman.size > 0 && {
      partnerGenderIdentityWoman: [...partnerGenderIdentityWoman],
    }),
  };
};

/** When such a member's search finds nobody, the feed goes on with men and women too. */
export const seeksOnlyNonBinary = ({'looking-for': wanted = []}: SearchFilters) =>
  wanted.length === 1 && wanted[0] === LookingFor.NonBinary;
