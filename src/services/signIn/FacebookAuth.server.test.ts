import {MediaType} from '@/api';
import {initializePersistence} from '@/core/persistence';
import {facebookSignIn} from '@/platform/facebookSignIn';
import type {FacebookProfile} from '@/platform/facebookSignIn/types';
import {keepQuizForOwner} from '@/screens/questionnaire/flow/temporaryData';
import {QuizFillingHelper} from '@/screens/questionnaire/QuizFillingHelper';
import {ownMedia} from '@/services/ownMedia/ownMedia';
import {context} from '@/stores/context';
import {startStandIn, until} from '../../../test/standIn';
import {FacebookAuth} from './FacebookAuth';

const standIn = startStandIn();
const PICTURE = 'server/media/clips/evening.jpg';

beforeAll(() => initializePersistence());
beforeEach(() => standIn.server.reset());
afterEach(() => context.identity.actions.signOut());

const signUp = async (user: FacebookProfile) => {
  await FacebookAuth.authorize({token: 'gina', user}, true);
  const id = context.identity.selectors.userId ?? '';
  keepQuizForOwner(id);
  return standIn.server.world.member(id);
};

test('a gender that Facebook tells late leaves the chosen one alone', async () => {
  // The delay is spent on the first PATCH, the one with Facebook's details, so "man" is answered
  // while "female" is still on its way.
  standIn.server.rule({method: 'PATCH', path: '/users/*', delayMs: 500, times: 1});
  const member = await signUp({first_name: 'Gina', gender: 'female'});
  const answer = {questionId: 'gender-identity', answer: 'man'};
  await QuizFillingHelper.onCompleteQuestion({reset() {}}, 'GenderIdentityQuestion', answer);
  // The name comes from Facebook alone, so its arrival proves that the late patch has been
  // applied.
  await until(() => member.name === 'Gina');
  await until(() => context.user.profile.selectors.gender === 'mal');
  expect(member.gender).toBe('mal');
});

test('a picture of Facebook that comes late does not replace the chosen one', async () => {
  // The download ends only once the profile has a thumbnail, which forces the member's own upload
  // to win.
  const download = jest.spyOn(facebookSignIn, 'downloadPicture').mockImplementation(async () => {
    await until(() => context.user.profile.selectors.thumbnail);
    return PICTURE;
  });
  const member = await signUp({first_name: 'Gina', picture: {data: {url: 'gina.jpg'}}});
  const file = {uri: PICTURE, name: 'own.jpg', mediatype: MediaType.Image, width: 3, height: 4};
  const own = await ownMedia.uploadMedia({file});
  await until(() => context.objectStorage.selectors.files.length > 0 && member.files.length === 2);
  // Leaves time for a wrong replacement to happen; without it the checks could pass too early.
  await new Promise(resolve => setTimeout(resolve, 100));
  expect(context.user.profile.selectors.thumbnail).toBe(own);
  expect(member.files.filter(({tags}) => tags.includes('thumbnail'))).toEqual([
    expect.objectContaining({basename: own}),
  ]);
  download.mockRestore();
});
