import {Subscription} from 'rxjs';
import type {ServerPreferences} from '@/api/records';
import {finished} from '@/core/flux';
import {context} from '@/stores/context';
import {signIn} from '../../../test/member';
import {startStandIn, until} from '../../../test/standIn';
import {AIUserPreferencesUpdaterService} from './AIUserPreferencesUpdaterService';

const standIn = startStandIn();

/** A start up to the member's data; gives the changes that the service has asked for. */
const start = async (tag: 'onboarding.complete' | 'hidden') => {
  const {user, aiUserPreferences: companion} = context;
  for (const model of [user.tags, user.profile, user.preferences, companion]) {
    model.actions.reset();
  }
  const patch = jest.spyOn(companion.actions, 'patch');
  const subscription = new Subscription();
  AIUserPreferencesUpdaterService.shared().start(subscription);
  await finished(done => companion.actions.get(done));
  user.tags.actions.addTagToState(tag);
  await finished(done => user.profile.actions.get(done));
  await finished(done => user.preferences.actions.get(done));
  subscription.unsubscribe();
  const changes = patch.mock.calls.map(([change]) => change);
  patch.mockRestore();
  return changes;
};

test.each([
  ['woman', 'fem'],
  ['man', 'mal'],
  ['non-binary', 'other'],
])('a %s is introduced as %j once, after the questionnaire', async (identity, gender) => {
  const preferences = {'gender-identity': identity} as ServerPreferences;
  signIn(standIn.server, standIn.server.control.member({name: 'Kim', preferences}));
  expect(await start('hidden')).toEqual([]);
  expect(await start('onboarding.complete')).toEqual([
    {name: 'Kim', birthday: expect.stringContaining('1995-07-04'), gender, personality: 'flirty'},
  ]);
  await until(() => context.aiUserPreferences.selectors.preferences.name === 'Kim');
  expect(await start('onboarding.complete')).toEqual([]);
});
