import type {Page} from '@playwright/test';
import type {StandIn} from '../server/startServer';
import {allow, closeAlert, makePhoto, pickFromLibrary} from './device';
import {expect, joinButton, suspend, test} from './harness';
import {eventsSent} from './memberRequests';
import {closePremium} from './premium';
import {press} from './questionnaire';
import {expectScreen, LOADING, openRoute} from './screens';
import {answerStore} from './store';

const IN_REVIEW = {gender: 'mal', waitlist: 'in-progress'} as const;
const DECLINED = {gender: 'mal', waitlist: 'declined', declinedCount: 1} as const;

const shows = (page: Page, name: string) =>
  expect(page.getByRole('heading', {name, exact: true})).toBeVisible(LOADING);

const isInFeed = async (page: Page) => {
  await expectScreen(page, 'Feed', LOADING);
  await expect(page.getByRole('button', {name: 'Continue with Premium'})).toHaveCount(0);
};

const bodiesSent = (server: StandIn, method: string, path: string) =>
  server.log
    .after()
    .flatMap(sent => (sent.method === method && sent.path === path ? [sent.body] : []));

const takeSelfie = async (page: Page, button: string) => {
  await press(page, button);
  await allow(page);
  await press(page, 'Take a Photo');
  await press(page, 'Next');
};

for (const platform of ['android', 'ios'] as const) {
  test.describe(platform, () => {
    test.use({contextOptions: {reducedMotion: platform === 'ios' ? 'no-preference' : 'reduce'}});

    test('a man is held, declined, reviewed again and let in', async ({server, signedInAs}) => {
      const {page, id} = await signedInAs(
        {gender: 'mal', waitlist: null, email: 'me+hold@orvel.test', interests: ['kite-flying']},
        {platform},
      );
      const member = server.world.member(id);
      await shows(page, 'Almost There!');
      await expect.poll(() => member.waitList).toBe('in-progress');

      server.control.change(id, {waitlist: 'declined'});
      await shows(page, 'Your Profile Is Incomplete');
      await page.getByRole('button', {name: 'Improve My Profile'}).dblclick();
      await shows(page, 'Verify Your Profile');
      await takeSelfie(page, 'Add Photo');

      await shows(page, 'Add Photos');
      await press(page, 'Add Photo');
      const photo = await makePhoto(600, 800);
      // Only an iPhone asks before it shows the library.
      await Promise.all([pickFromLibrary(page, photo), platform === 'ios' && allow(page)]);
      await press(page, 'Next');
      await shows(page, 'Allow Orvel to Use Your Location');
      await page.context().grantPermissions(['geolocation']);
      await page.reload();
      await press(page, 'Allow in Settings');
      await shows(page, 'What Are You Looking For?');
      await page.reload();
      await shows(page, 'What Are You Looking For?');

      const next = page.getByRole('button', {name: 'Next', exact: true});
      for (const refused of ['  ', 'some badword']) {
        await page.getByPlaceholder('Few words').fill(refused);
        await next.click();
        await expect(next).toBeDisabled();
      }
      await page.getByPlaceholder('Few words').fill(' Fun ');
      server.rule({method: 'PATCH', path: `/orvel/users/${id}/preferences`, status: 500, times: 1});
      await next.click();
      await closeAlert(page);
      await expectScreen(page, 'RelationshipQuestionAfterWL');
      await next.click();

      await shows(page, 'Choose Your Interests');
      await expect.poll(() => member.preferences['desired-relationship']).toBe('Fun');
      const onlyInterest = page.getByRole('checkbox', {name: 'kite-flying'});
      await onlyInterest.click();
      await expect(onlyInterest).toBeChecked();
      await page.getByRole('checkbox', {name: 'Digital Art'}).click();
      server.rule({method: 'PUT', path: `/users/${id}/interests`, status: 500, times: 1});
      await next.click();
      await closeAlert(page);
      await expectScreen(page, 'InterestsQuestionAfterWL');
      const review = `/users/${id}/tags/waitlist`;
      server.rule({method: 'PUT', path: review, status: 500, times: 1});
      await next.click();

      await shows(page, 'Profile Check in Progress');
      await expect.poll(() => member.waitList, LOADING).toBe('in-progress');
      expect(bodiesSent(server, 'PUT', review)).toHaveLength(3);
      await expect.poll(() => member.interests).toHaveLength(2);
      await expect
        .poll(() => eventsSent(server, 'Orvel_registration_WL-canceled-interests_showpage'))
        .toHaveLength(1);
      await page.reload();
      await shows(page, 'Profile Check in Progress');

      server.control.change(id, {waitlist: 'approved'});
      await isInFeed(page);
    });

    test('premium bought at a step opens the application, and the next popup still appears', async ({
      server,
      signedInAs,
    }) => {
      const {page, id} = await signedInAs(DECLINED, {platform});
      await press(page, 'Improve My Profile');
      await shows(page, 'Verify Your Profile');
      await press(page, 'Continue with Premium');
      await press(page, 'Continue');
      await answerStore(page, 'Cancel');
      await (platform === 'android' ? page.goBack() : press(page, 'Close'));
      await expectScreen(page, 'VerifyPhotoAfterWL');
      await expect(page.getByTestId('discount-offer')).toHaveCount(0);

      await press(page, 'Continue with Premium');
      await press(page, 'Continue');
      await answerStore(page, 'Buy');
      await expect(page.getByText('You’re Premium, You’re in for a Treat!')).toBeVisible();
      await (platform === 'android'
        ? page.goBack()
        : page.getByRole('button', {name: 'Close'}).last().click());
      await isInFeed(page);
      await expect(page.getByTestId(/^feed-card-/).first()).toBeVisible();
      server.control.change(id, {gift: {voziz: 20}});
      await expect(page.getByText('20 Voziz Are Yours!')).toBeVisible();
      expect(
        await page.evaluate(() => String(localStorage.getItem('waiting-list.waiting-list-step'))),
      ).not.toContain('AfterWL');
    });

    test('a man does not inherit the way in of the woman before him', async ({
      server,
      signedInAs,
    }) => {
      const searchTag = '/users/*/tags/onboarding.search.available';
      server.rule({method: 'PUT', path: searchTag, silent: true});
      server.control.member({
        gender: 'mal',
        waitlist: null,
        email: 'next+hold@orvel.test',
        password: 'a good one',
      });
      const {page, id} = await signedInAs(
        {gender: 'fem', tags: ['onboarding.complete']},
        {platform},
      );
      await expect
        .poll(() => bodiesSent(server, 'PUT', searchTag.replace('*', id)), LOADING)
        .toHaveLength(1);
      await suspend(server, id);

      await joinButton(page).click();
      await page.getByPlaceholder('Email').fill('next+hold@orvel.test');
      await page.getByPlaceholder('Password').fill('a good one');
      await press(page, 'Continue');
      await shows(page, 'Almost There!');
    });
  });
}

test('a refused selfie is taken again before the review begins', async ({server, signedInAs}) => {
  const {page, id} = await signedInAs({gender: 'mal', waitlist: null, verification: 'required'});
  await shows(page, 'Oops! Try Again.');
  await takeSelfie(page, 'Take Selfie');
  await shows(page, 'Almost There!');
  await page.goBack();
  await expect.poll(() => server.world.member(id).waitList, LOADING).toBe('in-progress');
  await expectScreen(page, 'WaitingListStatus');
});

test('a decision that came while the application was closed shows at its start', async ({
  server,
  signedInAs,
}) => {
  const {page, id} = await signedInAs(
    {...DECLINED, declinedCount: 2},
    {stored: {'waiting-list.waiting-list-step': 'WaitingListRepeatStatus'}},
  );
  await shows(page, 'Your Profile Is Incomplete');
  // A subscription from elsewhere opens no screen by itself.
  server.control.change(id, {tags: {subscription: true}});
  await isInFeed(page);
});

test('"Manage My Account" leads a man to Veya, and from then on he may look around', async ({
  server,
  signedInAs,
}) => {
  const {page, id} = await signedInAs(IN_REVIEW);
  await shows(page, 'Almost There!');
  await press(page, 'Manage My Account');
  await press(page, 'Log Out');
  await press(page, 'Check Her Profile');
  await expectScreen(page, 'Likes');
  await expect.poll(() => server.world.member(id).tags).toContain('wl.mal.shown');

  server.control.change(id, {waitlist: 'declined'});
  await shows(page, 'Your Profile Is Incomplete');
  await press(page, 'Close');
  await isInFeed(page);
  await press(page, 'Filters');
  await shows(page, 'Your Profile Is Incomplete');
});

test('a man without AI companions deletes his account from the waiting list', async ({
  server,
  signedInAs,
}) => {
  const {page, id} = await signedInAs({...IN_REVIEW, tags: {'ai.disabled': true}});
  await shows(page, 'Almost There!');
  await press(page, 'Manage My Account');
  await press(page, 'Delete My Account');
  await shows(page, 'Are You Sure?');
  await press(page, 'Delete My Account');
  await expect(joinButton(page)).toBeVisible(LOADING);
  expect(server.world.members.has(id)).toBe(false);
});

test('a man in the feed is offered premium in place of the filters', async ({signedInAs}) => {
  const {page} = await signedInAs({...IN_REVIEW, tags: {'wl.mal.shown': true}});
  await expect(page.getByText('Moderation in progress')).toBeVisible(LOADING);
  await press(page, 'Filters');
  await shows(page, 'Your Profile Is on Moderation');
  await press(page, 'Continue with Premium');
  await closePremium(page);
  await isInFeed(page);
});

test('the firework takes no tap, and a failed tag keeps nobody from the feed', async ({
  server,
  signedInAs,
}) => {
  server.rule({method: 'PUT', path: '/users/*/tags/no.sub.discount', status: 500});
  const {page} = await signedInAs({gender: 'fem'});
  await openRoute(page, 'YouAreIn');
  await press(page, 'Start Dating');
  await isInFeed(page);
});
