import {useState} from 'react';
import {
  GenderIdentityPreferences,
  LookingForPreferences,
  RelationshipGoalsPreferences,
  RelationshipPreferencePreferences,
  type ServerPreferences,
  SexualOrientationPreferences,
  UserGender,
  WaitListTag,
} from '@/api';
import {defaultBirthday} from '@/components/wheel/BirthdayWheel';
import {getRandomIndex, getRootEmailForGender} from './testAddresses';

/** What all members of one batch have in common. */
export type UserDraft = {
  name: string;
  gender: UserGender;
  /** A calendar date, "2001-05-17". */
  birthday: string;
  height: number;
  preferences: ServerPreferences;
  tags: string[];
  waitListTag?: string;
};

export type GeneratorForm = UserDraft & {
  emails: string[];
  /** The number in the first address; further ones count on from it. */
  userRandomIndex: number;
  autoSignIn: boolean;
};

const withRootEmail = (form: GeneratorForm): GeneratorForm => {
  const userRandomIndex = getRandomIndex();
  return {...form, userRandomIndex, emails: [getRootEmailForGender(form.gender, userRandomIndex)]};
};

export const initState = () =>
  withRootEmail({
    emails: [],
    name: 'Rose',
    gender: UserGender.Female,
    birthday: defaultBirthday(),
    height: 170,
    preferences: {
      'gender-identity': GenderIdentityPreferences.Woman,
      'sexual-orientation': SexualOrientationPreferences.Straight,
      partner: false,
      'looking-for': Object.values(LookingForPreferences),
      'relationship-goals': [RelationshipGoalsPreferences.LongTerm],
      'relationship-preference': RelationshipPreferencePreferences.Monoamorous,
    },
    tags: ['onboarding.search.available', 'onboarding.complete'],
    userRandomIndex: 0,
    autoSignIn: true,
  });

export const withPreferences = (form: GeneratorForm, change: ServerPreferences) => ({
  ...form,
  preferences: {...form.preferences, ...change},
});

/** A man starts as approved, or he would wait before he sees anything. */
export const withOtherGender = (form: GeneratorForm) => {
  const {Man, Woman} = GenderIdentityPreferences;
  const isMan = form.gender === UserGender.Female;
  return withRootEmail({
    ...withPreferences(form, {'gender-identity': isMan ? Man : Woman}),
    gender: isMan ? UserGender.Male : UserGender.Female,
    name: isMan ? 'John' : 'Rose',
    waitListTag: isMan ? WaitListTag.Approved : undefined,
  });
};

export const withOneMore = (form: GeneratorForm): GeneratorForm => {
  const {emails, gender, userRandomIndex} = form;
  const email = getRootEmailForGender(gender, userRandomIndex + emails.length);
  return {...form, emails: [...emails, email], autoSignIn: false};
};

export const withOneLess = (form: GeneratorForm): GeneratorForm => {
  const emails = form.emails.slice(0, -1);
  return {...form, emails, autoSignIn: emails.length === 1};
};

export const useGeneratorForm = () => {
  const [form, setForm] = useState(initState);
  const change = (fields: Partial<GeneratorForm>) => setForm(now => ({...now, ...fields}));
  return {form, change};
};

export type FormProps = ReturnType<typeof useGeneratorForm>;
