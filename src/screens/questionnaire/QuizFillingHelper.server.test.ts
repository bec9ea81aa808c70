import {Subscription} from 'rxjs';
import {UserTagType} from '@/api';
import {realtimeEvents} from '@/api/realtime/realtimeEvents';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {finished} from '@/core/flux';
import {
  initializePersistence,
  Persistence,
  PersistenceKeys,
  PersistenceScopes,
} from '@/core/persistence';
import {NavigationService} from '@/navigation/NavigationService';
import {context} from '@/stores/context';
import {signIn} from '../../../test/member';
import {startStandIn, until} from '../../../test/standIn';
import type {StepAnswer} from './flow/answers';
import type {QuizRoute} from './flow/routeTable';
import {endFinishedQuiz, keepQuizForOwner} from './flow/temporaryData';
import {forgetUnsavedAnswers, isLost, unsavedAnswers} from './flow/unsavedAnswers';
import {QuizFillingHelper, type QuizNavigation} from './QuizFillingHelper';

jest.mock('@/components/alerts');

const standIn = startStandIn();
const partners = Persistence.shared(PersistenceScopes.Partners);

/** What stands on the screen. */
let shown: QuizRoute;
const navigation: QuizNavigation = {
  reset: ({routes}) => {
    shown = routes[0].name;
  },
};
const complete = async (answer?: StepAnswer, skip?: boolean) =>
  QuizFillingHelper.onCompleteQuestion(navigation, shown, answer, skip);
const goBack = () => QuizFillingHelper.onGoBack(navigation, shown);

const choose = (questionId: string, answer: string | string[]) => complete({questionId, answer});

const newMember = async (fields = {}) => {
  const {server} = standIn;
  const id = signIn(
    server,
    server.control.member({
      name: undefined,
      gender: undefined,
      birthday: undefined,
      height: undefined,
      preferences: {},
      photos: 0,
      tags: [UserTagType.Unapproved],
      ...fields,
    }),
  );
  keepQuizForOwner(id);
  const {actions, selectors} = context.user.tags;
  actions.fetchUserTags({});
  actions.fetchUserAdvertisingTag();
  actions.fetchUserCampusTags();
  await until(() => selectors.advertisingTag !== undefined && selectors.tags.length > 0);
  return id;
};

const patches = (path: string) =>
  standIn.server.log.after().filter(entry => entry.method === 'PATCH' && entry.path === path);

beforeAll(() => initializePersistence());
beforeEach(async () => {
  standIn.server.reset();
  jest.restoreAllMocks();
  jest.mocked(showSomethingWentWrongAlert).mockClear();
  await partners.removeAsync(PersistenceKeys.PartnerInviteData);
  context.user.profile.actions.reset();
  context.user.preferences.actions.reset();
  context.user.tags.actions.reset();
  QuizFillingHelper.resetQuizTemporaryData();
  forgetUnsavedAnswers();
  context.quiz.actions.fetchQuizQuestions();
  await until(() => context.quiz.selectors.questions.length > 0);
});

/** An answer for every step that has one. */
const answers = (identity: string, partner: string): Partial<Record<QuizRoute, StepAnswer>> => ({
  NameQuestion: 'Robin',
  BirthdayQuestion: '1995-07-04T00:00:00.000Z',
  GenderIdentityQuestion: {questionId: 'gender-identity', answer: identity},
  SexualOrientationQuestion: {questionId: 'sexual-orientation', answer: 'queer'},
  PartnerQuestion: {questionId: 'partner', answer: partner},
  LookingForQuestion: {questionId: 'looking-for', answer: ['woman', 'man']},
  SexualIdentityQuestion: undefined,
  RelationshipPreferenceQuestion: {questionId: 'relationship-preference', answer: 'polyamorous'},
  InterestsQuestion: {questionId: 'interests', answer: ['yoga-fan', 'night-owl']},
  HeightQuestion: 171,
  RelationshipQuestion: {questionId: 'desired-relationship', answer: 'Something real'},
});

const walk = async (given: ReturnType<typeof answers>) => {
  const road: QuizRoute[] = [shown];
  while (shown !== 'AgreeAndContinue' && shown !== 'AreYouReady') {
    await complete(given[shown]);
    road.push(shown);
  }
  return road;
};

const REST_OF_THE_ROAD = [
  'LookingForQuestion',
  'SexualIdentityQuestion',
  'RelationshipPreferenceQuestion',
  'InterestsQuestion',
  'HeightQuestion',
  'RelationshipQuestion',
  'VerificationQuestion',
  'PhotoQuestion',
  'AddMorePhotos',
];
const WOMAN_INTRODUCTION = [
  'AppExperienceDescriptionWomanFirst',
  'AppExperienceDescriptionWomanSecond',
];

test.each([
  {
    identity: 'man',
    partner: 'single',
    gender: 'mal',
    companionGender: 'mal',
    introduction: ['AppExperienceDescriptionMan'],
    partnerSteps: ['PartnerQuestion'],
    end: ['AppExperienceDescriptionManLast', 'AgreeAndContinue'],
  },
  {
    identity: 'woman',
    partner: 'have-partner',
    gender: 'fem',
    companionGender: 'fem',
    introduction: WOMAN_INTRODUCTION,
    partnerSteps: ['PartnerQuestion', 'AddNewPartner'],
    end: ['AgreeAndContinue'],
  },
  {
    identity: 'non-binary',
    partner: 'single',
    gender: 'fem',
    companionGender: 'other',
    introduction: WOMAN_INTRODUCTION,
    partnerSteps: ['PartnerQuestion'],
    end: ['AgreeAndContinue'],
  },
])('$identity: every answer is saved on the way, in the order of the steps', async expected => {
  const id = await newMember();
  shown = 'NameQuestion';
  const road = await walk(answers(expected.identity, expected.partner));
  expect(road).toEqual([
    'NameQuestion',
    'BirthdayQuestion',
    'GenderIdentityQuestion',
    ...expected.introduction,
    'SexualOrientationQuestion',
    ...expected.partnerSteps,
    ...REST_OF_THE_ROAD,
    ...expected.end,
  ]);
  expect(context.quiz.selectors.step).toBe('AgreeAndContinue');
  const member = standIn.server.world.member(id);
  await until(() => member.preferences['desired-relationship']);
  expect(member).toMatchObject({
    name: 'Robin',
    gender: expected.gender,
    height: 171,
    interests: ['yoga-fan', 'night-owl'],
    preferences: {
      'gender-identity': expected.identity,
      'sexual-orientation': 'queer',
      partner: expected.partner === 'have-partner',
      'looking-for': ['woman', 'man'],
      'relationship-preference': 'polyamorous',
    },
  });
  expect(patches(`/ai/users/${id}/preferences`).map(({body}) => body)).toContainEqual({
    gender: expected.companionGender,
    personality: 'flirty',
  });
});

test('a slow or failing server leads nobody to the screens of another gender or past a partner', async () => {
  await newMember();
  standIn.server.rule({method: 'PATCH', path: '/users/**', status: 500});
  standIn.server.rule({method: 'PATCH', path: '/orvel/users/**', delayMs: 300});
  shown = 'GenderIdentityQuestion';
  await choose('gender-identity', 'woman');
  await complete();
  await goBack();
  expect(shown).toBe('AppExperienceDescriptionWomanFirst');
  await complete();
  await complete();
  await choose('sexual-orientation', 'queer');
  await choose('partner', 'have-partner');
  await complete();
  expect(shown).toBe('LookingForQuestion');
  await goBack();
  expect(shown).toBe('AddNewPartner');
  expect(showSomethingWentWrongAlert).not.toHaveBeenCalled();
});

test.each<[advertising: string | undefined, from: QuizRoute, to: QuizRoute]>([
  ['ai.bot.flow', 'AppExperienceDescriptionWomanFirst', 'AppExperienceDescriptionWomanSecond'],
  ['ai.bot.flow', 'AppExperienceDescriptionWomanSecond', 'SexualOrientationQuestion'],
  ['ai.bot.flow', 'AddNewPartner', 'LookingForQuestion'],
  [undefined, 'AreYouReady', 'PartnerQuestion'],
  [undefined, 'LocationRequestQuestion', 'SexualIdentityQuestion'],
])('with the campaign %s, %s is off the road and leads to %s', async (advertising, from, to) => {
  await newMember({advertising, gender: 'fem'});
  await finished(done => context.user.profile.actions.get(done));
  shown = from;
  await complete();
  expect(shown).toBe(to);
  expect(showSomethingWentWrongAlert).not.toHaveBeenCalled();
});

test('a name that was not saved is asked for again, also after a restart', async () => {
  const id = await newMember();
  context.quiz.actions.setStep('NameQuestion');
  shown = 'NameQuestion';
  standIn.server.rule({method: 'PATCH', path: `/users/${id}`, status: 500, times: 1});
  await complete('Robin');
  expect(shown).toBe('NameQuestion');
  expect(showSomethingWentWrongAlert).toHaveBeenCalledTimes(1);
  context.quiz.store.recycle();
  expect(context.quiz.selectors.step).toBe('NameQuestion');
  await complete('Robin');
  expect(shown).toBe('BirthdayQuestion');
});

test('the last press decides where the member goes', async () => {
  const id = await newMember();
  shown = 'BirthdayQuestion';
  standIn.server.rule({method: 'PATCH', path: `/users/${id}`, delayMs: 50, times: 1});
  const saving = complete('1995-07-04T00:00:00.000Z');
  await goBack();
  await saving;
  expect(shown).toBe('NameQuestion');
  expect(context.quiz.selectors.step).toBe('NameQuestion');
});

test('an answer is sent once, and again as long as the server does not have it', async () => {
  const id = await newMember();
  const count = () => patches(`/orvel/users/${id}/preferences`).length;
  const orientation = (answer: string) => {
    shown = 'SexualOrientationQuestion';
    return choose('sexual-orientation', answer);
  };
  const preferences = () => standIn.server.world.member(id).preferences;
  await orientation('queer');
  await until(() => preferences()['sexual-orientation']);
  await orientation('queer');
  await orientation('fluid');
  await until(() => preferences()['sexual-orientation'] === 'fluid');
  expect(count()).toBe(2);

  standIn.server.rule({method: 'PATCH', path: '/orvel/**', status: 500, times: 2});
  await orientation('straight');
  await until(() => isLost('preferences', {'sexual-orientation': 'straight'}));
  expect(count()).toBe(3);
  context.quiz.store.recycle();
  await orientation('straight');
  await until(() => count() === 4 && isLost('preferences', {'sexual-orientation': 'straight'}));
  // What still failed goes out once more with the last press.
  QuizFillingHelper.goToApp(false);
  await until(() => preferences()['sexual-orientation'] === 'straight');
});

test('an invitation of a partner takes the place of the question, until it is declined', async () => {
  await newMember();
  const invitation = {code: 'abc', userId: '7'};
  await partners.storeAsync(PersistenceKeys.PartnerInviteData, invitation);
  shown = 'SexualOrientationQuestion';
  await choose('sexual-orientation', 'queer');
  expect(shown).toBe('InvitedToBePartner');
  await partners.storeAsync(PersistenceKeys.PartnerInviteData, {...invitation, accepted: true});
  await complete();
  expect(shown).toBe('LookingForQuestion');
  await goBack();
  expect(shown).toBe('InvitedToBePartner');

  await partners.storeAsync(PersistenceKeys.PartnerInviteData, {...invitation, declined: true});
  await complete(undefined, true);
  expect(shown).toBe('PartnerQuestion');
  await goBack();
  expect(shown).toBe('SexualOrientationQuestion');
  await complete();
  expect(shown).toBe('PartnerQuestion');
});

test.each([
  {
    when: 'a campus student with friends to invite',
    campus: ['campus:usc'],
    isOn: true,
    step: 'InviteFriends',
  },
  {when: 'a student while that is off', campus: ['campus:usc'], isOn: false, step: 'NameQuestion'},
  {when: 'everybody else', campus: [], isOn: true, step: 'NameQuestion'},
])('$when begins with $step', async ({campus, isOn, step}) => {
  const id = await newMember({campus});
  context.config.store.setState({inviteFriendsScreenEnabled: isOn});
  await QuizFillingHelper.persistence.storeAsync(PersistenceKeys.UserHeight, 190);
  QuizFillingHelper.goToQuiz(navigation, true);
  await until(() => context.quiz.selectors.step);
  expect(context.quiz.selectors.step).toBe(step);
  expect(await QuizFillingHelper.persistence.loadAsync(PersistenceKeys.UserHeight)).toBeNull();
  const preferences = () => standIn.server.world.member(id).preferences;
  await until(() => preferences()['relationship-goals']);
  expect(preferences()).toEqual({
    partner: false,
    'relationship-preference': 'monoamorous',
    'relationship-goals': [
      'long-term',
      'short-term',
      'virtual-romance',
      'friendship',
      'future-marriage',
    ],
  });
});

test('a start that comes late keeps what has been answered, and still gives the goals', async () => {
  const id = await newMember();
  shown = 'GenderIdentityQuestion';
  await choose('gender-identity', 'woman');
  QuizFillingHelper.goToQuiz(navigation, false);
  const preferences = () => standIn.server.world.member(id).preferences;
  await until(() => preferences()['relationship-goals']);
  expect(context.quiz.selectors.step).toBe('AppExperienceDescriptionWomanFirst');
  expect(context.quiz.selectors.temporaryAnswers).toEqual({'gender-identity': 'woman'});
});

test('the questionnaire ends when the server knows, whether its answer arrives or not', async () => {
  await newMember();
  context.quiz.actions.setStep('AgreeAndContinue');
  const press = async (rule: object) => {
    standIn.server.rule({method: 'PUT', path: '/users/*/tags/*', ...rule, times: 1});
    await QuizFillingHelper.goToApp(false);
    const {calls} = jest.mocked(showSomethingWentWrongAlert).mock;
    return [calls.length, context.quiz.selectors.step];
  };
  expect(await press({status: 500})).toEqual([1, 'AgreeAndContinue']);
  jest.spyOn(realtimeEvents, 'emit').mockReturnValue();
  expect(await press({breakAfter: 0})).toEqual([1, null]);
});

test('a step that is left over from a finished questionnaire is cleared, also when it comes late', async () => {
  const {quiz, user} = context;
  const subscription = new Subscription();
  await newMember();
  endFinishedQuiz(subscription);
  quiz.actions.setStep('BirthdayQuestion');
  expect(quiz.selectors.step).toBe('BirthdayQuestion');
  user.tags.actions.addTagToState(UserTagType.OnboardingComplete);
  expect(quiz.selectors.step).toBeNull();
  quiz.actions.setStep('AgreeAndContinue');
  expect(quiz.selectors.step).toBeNull();
  subscription.unsubscribe();
  user.tags.actions.reset();
});

test('a questionnaire goes on for its owner and for nobody else', async () => {
  const owner = await newMember();
  standIn.server.rule({method: 'PATCH', path: '/**', status: 500});
  shown = 'GenderIdentityQuestion';
  await choose('gender-identity', 'man');
  keepQuizForOwner(owner);
  expect(context.quiz.selectors.step).toBe('AppExperienceDescriptionMan');
  await newMember();
  expect(context.quiz.selectors.step).toBeNull();
  expect(context.quiz.selectors.temporaryAnswers).toEqual({});
  expect(unsavedAnswers()).toEqual({});
  expect(await QuizFillingHelper.persistence.loadAsync(PersistenceKeys.UserGender)).toBeNull();
});

test('for the AI companion a chat comes between two parts', async () => {
  const navigate = jest.spyOn(NavigationService, 'navigate').mockImplementation(() => {});
  const id = await newMember({advertising: 'ai.bot.flow'});
  shown = 'NameQuestion';
  expect(await walk(answers('woman', 'single'))).toEqual([
    'NameQuestion',
    'BirthdayQuestion',
    'GenderIdentityQuestion',
    'SexualOrientationQuestion',
    'AiBotIsHere',
    'AreYouReady',
  ]);
  context.config.store.setState({veyaId: {}});
  await complete();
  await until(() => jest.mocked(showSomethingWentWrongAlert).mock.calls.length);
  expect(context.quiz.selectors.step).toBe('AreYouReady');

  context.config.store.setState({veyaId: {[new URL(standIn.server.url).host]: '2'}});
  await complete();
  await until(() => context.quiz.selectors.step === 'Chat');
  expect(standIn.server.world.member(id).tags).toContain(UserTagType.OnboardingFirstPartComplete);

  QuizFillingHelper.continueQuiz();
  expect(navigate).toHaveBeenLastCalledWith(
    'RegistrationQuiz',
    expect.objectContaining({screen: 'LetMinglingBegin'}),
  );
  expect(context.quiz.selectors.step).toBe('PartnerQuestion');
  shown = 'LetMinglingBegin';
  expect(await walk(answers('woman', 'single'))).toEqual([
    'LetMinglingBegin',
    'PartnerQuestion',
    'LookingForQuestion',
    'LocationRequestQuestion',
    ...REST_OF_THE_ROAD.slice(1),
    'AgreeAndContinue',
  ]);
});

test.each(['AgreeAndContinue', 'AreYouReady'] as const)(
  'several presses at %s are one request',
  async screen => {
    jest.spyOn(NavigationService, 'navigate').mockImplementation(() => {});
    const id = await newMember({advertising: 'ai.bot.flow'});
    context.config.store.setState({veyaId: {[new URL(standIn.server.url).host]: '2'}});
    context.quiz.actions.setStep(screen);
    shown = screen;
    standIn.server.rule({method: 'PUT', path: '/users/*/tags/*', delayMs: 200});
    const press = () => (screen === 'AreYouReady' ? complete() : QuizFillingHelper.goToApp(false));
    await Promise.all([press(), press(), press()]);
    const sent = standIn.server.log
      .after()
      .filter(({method, path}) => method === 'PUT' && path.startsWith(`/users/${id}/tags/`));
    expect(sent).toHaveLength(1);
    expect(context.quiz.selectors.step).toBe(screen === 'AreYouReady' ? 'Chat' : null);
  },
);

test('a lost answer throws nobody out who has come in by then', async () => {
  await newMember();
  context.quiz.actions.setStep('AgreeAndContinue');
  standIn.server.rule({method: 'PUT', path: '/users/*/tags/*', delayMs: 200, drop: true});
  const screen = jest.spyOn(NavigationService, 'getLastRoute').mockReturnValue('AgreeAndContinue');
  const press = QuizFillingHelper.goToApp(false);
  QuizFillingHelper.resetQuizTemporaryData();
  screen.mockReturnValue('Feed');
  await press;
  await new Promise(resolve => setTimeout(resolve, 400));
  expect(context.quiz.selectors.step).toBeNull();
  expect(showSomethingWentWrongAlert).not.toHaveBeenCalled();
});
