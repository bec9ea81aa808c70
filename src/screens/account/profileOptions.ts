import {RedevuEvents} from '@/analytics';
import type {ServerPreferences} from '@/api/records';
import type {EditorEvents} from '@/components/editor';
import {strings} from '@/resources/strings';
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
import type {UserProfile} from '@/stores/profile/profileState';
import {QuizQuestionIds} from '@/stores/quiz/quizState';
import {savePreferences, saveProfile, saveWithCompanion} from './edit/saveProfile';

/** The fields of the profile's own record; all other options are preferences. */
export const UserProfileOptions = {
  Name: 'name',
  Birthday: 'birthday',
  Interests: 'interests',
  Height: 'height',
} as const;

export type ProfileOption =
  (typeof UserProfileOptions)[keyof typeof UserProfileOptions] | keyof ServerPreferences;

/** What the signed-in member's stores hold. */
type OwnValues = {profile: UserProfile; preferences: ServerPreferences};

type Editor =
  | {
      editor: 'text';
      /** A name is short and never empty. */
      isName: boolean;
      placeholder: string;
      read: (own: OwnValues) => string | undefined;
      save: (text: string) => void;
    }
  | {editor: 'birthday'; save: (birthday: string) => void}
  | {editor: 'height'; save: (height: number) => void}
  /** The answers of the question with the option's name; `useSelectParams` saves them. */
  | {editor: 'choices'}
  /** The row shows the choice, and nothing opens. */
  | {editor: 'none'};

type PageIn<Event> = Event extends `ProfileEdit${infer Page}ShowPage` ? Page : never;
type Page = PageIn<keyof typeof RedevuEvents>;

export type ProfileField = Editor & {
  /** Of its row in "Edit Profile". */
  title: string;
  /** In the names of its editor's events; null sends none. */
  page: Page | null;
  /** The store that keeps it. */
  keptIn: 'profile' | 'preferences' | 'interests';
  /** Its editor opens only by links. */
  hasNoRow?: true;
};

/** Everything that can be edited in a profile, in the order of the rows. */
export const profileFields = {
  name: {
    title: 'Name',
    page: 'Name',
    keptIn: 'profile',
    editor: 'text',
    isName: true,
    placeholder: strings.name,
    read: ({profile}) => profile.name,
    save: name => saveWithCompanion({name}),
  },
  birthday: {
    title: 'Date of Birth',
    page: 'Birth',
    keptIn: 'profile',
    editor: 'birthday',
    save: birthday => saveWithCompanion({birthday}),
  },
  'desired-relationship': {
    title: 'What Are You Looking For?',
    page: 'WhatLookingFor',
    keptIn: 'preferences',
    editor: 'text',
    isName: false,
    placeholder: strings['registration-quiz-relationship-input-placeholder'],
    read: ({preferences}) => preferences['desired-relationship'],
    save: text => savePreferences({'desired-relationship': text}),
  },
  partner: {
    title: 'Relationship Status',
    page: 'RelationshipStatus',
    keptIn: 'preferences',
    editor: 'choices',
  },
  interests: {
    title: 'Your Lifestyle',
    page: 'Lifestyle',
    keptIn: 'interests',
    editor: 'choices',
  },
  'relationship-preference': {
    title: 'Relationship Preference',
    page: 'RelationshipPreference',
    keptIn: 'preferences',
    editor: 'choices',
  },
  'gender-identity': {
    title: 'Who Are You?',
    page: null,
    keptIn: 'preferences',
    editor: 'none',
  },
  'sexual-orientation': {
    title: 'Describe Your Sexuality',
    page: 'Sexuality',
    keptIn: 'preferences',
    editor: 'choices',
  },
  'sexual-identity': {
    title: 'Sexual Identity',
    page: 'SexualIdentity',
    keptIn: 'preferences',
    editor: 'choices',
  },
  height: {
    title: 'Height',
    page: 'Height',
    keptIn: 'profile',
    editor: 'height',
    save: height => saveProfile({height}),
  },
  'looking-for': {
    title: 'Who Are You Looking For?',
    page: 'WhoLookingFor',
    keptIn: 'preferences',
    editor: 'choices',
    hasNoRow: true,
  },
  desires: {
    title: 'Desires',
    page: null,
    keptIn: 'preferences',
    editor: 'choices',
    hasNoRow: true,
  },
  'relationship-goals': {
    title: 'Relationship Goals',
    page: 'RelationshipGoals',
    keptIn: 'preferences',
    editor: 'choices',
    hasNoRow: true,
  },
} satisfies Record<ProfileOption, ProfileField>;

export const fieldOf = (option: ProfileOption): ProfileField => profileFields[option];

const fields = Object.entries<ProfileField>(profileFields) as [ProfileOption, ProfileField][];

/** The rows of "Edit Profile". */
export const listOptions = fields.flatMap(([option, {hasNoRow}]) => (hasNoRow ? [] : option));

/** Looked up by any text, since the server's buttons name options too. */
type Table<Value> = Partial<Record<string, Value>>;

/** The options that show chosen answers. */
export type ChoiceOption = {
  [Option in ProfileOption]: (typeof profileFields)[Option]['editor'] extends 'choices' | 'none'
    ? Option
    : never;
}[ProfileOption];

const dictionariesWith = (
  goals: Record<string, string>,
): Record<ChoiceOption, Record<string, string>> => ({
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

const eventsOf = (page: Page): EditorEvents => ({
  showPage: RedevuEvents[`ProfileEdit${page}ShowPage`],
  clickBack: RedevuEvents[`ProfileEdit${page}ClickBack`],
  clickSave: RedevuEvents[`ProfileEdit${page}ClickSave`],
});

export const profileEditorEvents: Table<EditorEvents> = Object.fromEntries(
  fields.map(([option, {page}]) => [option, page ? eventsOf(page) : undefined]),
);
