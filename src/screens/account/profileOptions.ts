import {RedevuEvents} from '@/analytics';
import {UserPreferences} from '@/api/enumerations';
import type {EditorEvents} from '@/components/editor';
import {context} from '@/stores/context';
import {
  desiresDict,
  genderIdentityDict,
  lookingForDict,
  partnerDict,
  relationshipGoalsDict,
  relationshipGoalsDictWhiteListing,
  relationshipPreferenceDict,
  sexualIdentityDict,
  sexualOrientationDict,
} from '@/stores/profile/dictionaries';
import {QuizQuestionIds} from '@/stores/quiz/quizState';

/** The fields of the profile's own record; all other options are preferences. */
export const UserProfileOptions = {
  Name: 'name',
  Birthday: 'birthday',
  Interests: 'interests',
  Height: 'height',
} as const;

export type ProfileOption =
  (typeof UserProfileOptions)[keyof typeof UserProfileOptions] | UserPreferences;

/** Looked up by any text, since the server's buttons name options too. */
type Table<Value> = Partial<Record<string, Value>>;

/** The rows of "Edit Profile". */
export const listOptions: ProfileOption[] = [
  UserProfileOptions.Name,
  UserProfileOptions.Birthday,
  UserPreferences.Relationship,
  UserPreferences.Partner,
  UserProfileOptions.Interests,
  UserPreferences.RelationshipPreference,
  UserPreferences.GenderIdentity,
  UserPreferences.SexualOrientation,
  UserPreferences.SexualIdentity,
  UserProfileOptions.Height,
];

export const titleForOptions: Record<ProfileOption, string> = {
  name: 'Name',
  birthday: 'Date of Birth',
  'desired-relationship': 'What Are You Looking For?',
  partner: 'Relationship Status',
  interests: 'Your Lifestyle',
  'relationship-preference': 'Relationship Preference',
  'gender-identity': 'Who Are You?',
  'sexual-orientation': 'Describe Your Sexuality',
  'sexual-identity': 'Sexual Identity',
  height: 'Height',
  'looking-for': 'Who Are You Looking For?',
  desires: 'Desires',
  'relationship-goals': 'Relationship Goals',
};

const dictionariesWith = (goals: Record<string, string>): Table<Record<string, string>> => ({
  partner: partnerDict,
  /** It comes from the server. */
  get interests() {
    return context.constants.selectors.interestsDict;
  },
  'relationship-preference': relationshipPreferenceDict,
  'gender-identity': genderIdentityDict,
  'sexual-orientation': sexualOrientationDict,
  'sexual-identity': sexualIdentityDict,
  'looking-for': lookingForDict,
  desires: desiresDict,
  'relationship-goals': goals,
});

export const dictionaryForOptions = dictionariesWith(relationshipGoalsDict);
export const dictionaryForOptionsWhiteListing = dictionariesWith(relationshipGoalsDictWhiteListing);

/** An option and the question that offers its choices have the same name. */
export const UserPreferencesToQuizQuestions: Table<QuizQuestionIds> = Object.fromEntries(
  Object.values(QuizQuestionIds).map(id => [id, id]),
);

const PAGES = {
  name: 'Name',
  birthday: 'Birth',
  'desired-relationship': 'WhatLookingFor',
  'relationship-goals': 'RelationshipGoals',
  partner: 'RelationshipStatus',
  interests: 'Lifestyle',
  'relationship-preference': 'RelationshipPreference',
  'sexual-orientation': 'Sexuality',
  'sexual-identity': 'SexualIdentity',
  height: 'Height',
  'looking-for': 'WhoLookingFor',
} as const;

/** The editors of the gender identity and the desires send none. */
export const profileEditorEvents: Table<EditorEvents> = Object.fromEntries(
  Object.entries(PAGES).map(([option, page]) => [
    option,
    {
      showPage: RedevuEvents[`ProfileEdit${page}ShowPage`],
      clickBack: RedevuEvents[`ProfileEdit${page}ClickBack`],
      clickSave: RedevuEvents[`ProfileEdit${page}ClickSave`],
    },
  ]),
);
