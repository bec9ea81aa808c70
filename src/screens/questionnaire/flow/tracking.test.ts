import {Redevu} from '@/analytics/Redevu';
import {
  trackQuizQuestionResult,
  trackQuizRoute,
  trackQuizRouteGoBack,
  trackQuizRouteSkip,
} from './tracking';

test('events tell the step and the answer; screens without an event tell nothing', () => {
  const track = jest.spyOn(Redevu, 'trackEventLazy').mockImplementation(() => {});
  trackQuizRoute('HeightQuestion', true);
  trackQuizQuestionResult('NameQuestion', 'Robin');
  trackQuizQuestionResult('PartnerQuestion', {questionId: 'partner', answer: 'single'});
  trackQuizQuestionResult('InterestsQuestion', undefined);
  trackQuizRouteGoBack('AddNewPartner');
  trackQuizRouteGoBack('HeightQuestion');
  trackQuizRouteSkip('InvitedToBePartner');
  trackQuizRoute('PhotoUpload');
  expect(track.mock.calls).toEqual([
    ['Orvel_registration_height_showpage', {step: 8}],
    ['Orvel_registration_name_click_next', {step: 1, value: 'Robin'}],
    ['Orvel_registration_partner_click_next', {step: 5, value: 'single'}],
    ['Orvel_registration_interests_click_next', {step: 9, value: undefined}],
    ['Orvel_registration_add-partners_click_back', {step: 5}],
    ['Orvel_registration_invite-from-partner_click_skip', {step: 5}],
  ]);
});
