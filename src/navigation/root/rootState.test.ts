/*
 * Runs `deriveRootState` on plain inputs, without stores or rendering. The table checks the state
 * that follows from a held one, and the last test checks which group shows first.
 */
import {AppState} from '@/core/state';
import {deriveRootState, type RootInputs} from './rootState';

const {AuthRequired, Onboarding, Authorized} = AppState;

const signedIn: RootInputs = {
  memberId: '1',
  hasStoredToken: true,
  tags: ['onboarding.complete'],
  advertisingTag: null,
  areCampusTagsSettled: true,
};
/**
 * Spreading `signedIn` keeps `hasStoredToken` true, so rows without a token must switch it off. An
 * undefined `advertisingTag` means not fetched yet, unlike null.
 */
const atStart: RootInputs = {
  ...signedIn,
  memberId: undefined,
  tags: [],
  advertisingTag: undefined,
  areCampusTagsSettled: false,
};

// The two null results differ in origin: a token still being tried yields null itself, while
// unsettled campus tags decide nothing and so keep the held null.
test.each<{when: string; held?: AppState; inputs: RootInputs; state: AppState | null}>([
  {
    when: 'nobody was ever signed in',
    inputs: {...atStart, hasStoredToken: false},
    state: AuthRequired,
  },
  {when: 'a stored token is still tried', inputs: atStart, state: null},
  {
    when: 'the member signs out',
    held: Authorized,
    inputs: {...atStart, hasStoredToken: false},
    state: AuthRequired,
  },
  {
    when: 'the questionnaire is finished, whatever the campus says',
    inputs: {...signedIn, areCampusTagsSettled: false},
    state: Authorized,
  },
  {
    when: 'the questionnaire is not finished',
    inputs: {...signedIn, tags: ['like']},
    state: Onboarding,
  },
  {
    when: 'the campus tags are on their way',
    inputs: {...signedIn, tags: ['like'], areCampusTagsSettled: false},
    state: null,
  },
  {
    when: 'the tags of a signed-in member are lost',
    held: Authorized,
    inputs: {...signedIn, tags: []},
    state: Authorized,
  },
])('when $when: $state', ({held = null, inputs, state}) => {
  expect(deriveRootState(held, inputs).state).toBe(state);
});

test('whoever comes for an AI companion has the application before the end of the questionnaire', () => {
  const startsAt = (...tags: string[]) =>
    deriveRootState(null, {...signedIn, tags, advertisingTag: 'ai.bot.flow'}).startsAt;
  expect(startsAt('like')).toBe('RegistrationQuiz');
  expect(startsAt('onboarding.first.part.complete')).toBe('App');
  // A finished questionnaire ends the special flow, even with the advertising tag still set.
  expect(startsAt('onboarding.first.part.complete', 'onboarding.complete')).toBeUndefined();
});
