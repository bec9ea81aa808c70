/*
 * Signs members up and in by e-mail, Google, Apple and Facebook, and checks which screen follows
 * and what reached the server. fillForm drives the e-mail way and chooseAccount the account
 * chooser that the other three share. A new account ends at the first question, a completed one at
 * the home tab. Many tests bend the server with a rule before the press that triggers the request,
 * and some hold an answer back to see what the page does meanwhile.
 */
import type {Page} from '@playwright/test';
import type {StandIn} from '../server/startServer';
import {expect, joinButton, test} from './harness';

/**
 * Written the way the browser reports a computed colour, since toHaveCSS compares with that form.
 */
const ERROR = 'rgb(255, 111, 129)';

/**
 * Entries keep the order of the log, so their positions tell which request came first.
 */
const requests = ({log}: StandIn) => log.after().map(({method, path}) => `${method} ${path}`);
const continueButton = (page: Page) => page.getByRole('button', {name: 'Continue'});
const firstQuestion = (page: Page) => page.getByText('What Is Your Name?');
const homeTab = (page: Page) => page.getByTestId('feed-screen-tab');
const accountSheet = (page: Page) => page.getByRole('dialog');

/**
 * Typing through the keyboard instead of filling the field works only if the form has put the
 * focus on the e-mail by itself.
 */
const fillForm = async (page: Page, email: string, password: string) => {
  await joinButton(page).click();
  await expect(page.getByPlaceholder('Email')).toBeFocused();
  await page.keyboard.type(email);
  await page.getByPlaceholder('Password').fill(password);
  await continueButton(page).click();
};

const FACEBOOK_ON = {
  vazevidi__features__facebook_auth_enabled: 'true',
  vazevidi__features__facebook_signup_enabled: 'true',
};

/**
 * Without a name the field is emptied, so the provider passes on none, as on a later sign-in.
 */
const chooseAccount = async (page: Page, email: string, name = '') => {
  await accountSheet(page).getByLabel('E-mail').fill(email);
  await accountSheet(page).getByLabel('First name').fill(name);
  await accountSheet(page).getByRole('button', {name: 'Continue'}).click();
};

test('a new address makes an account, whose questionnaire begins at the name', async ({
  open,
  server,
}) => {
  const page = await open();
  // The leading space must be cut off: the address is looked up and stored below without it.
  await fillForm(page, ' new@mail.com', 'a good one');
  await expect(firstQuestion(page)).toBeVisible();
  const asked = requests(server);
  const first = asked.findIndex(request => request.includes('/electronicmail/'));
  const address = Buffer.from('new@mail.com').toString('base64');
  // Should no lookup have been made, the index is -1 and this fails, so the comparison after it
  // cannot pass by accident. The address has to be checked before the account is made.
  expect(asked[first]).toBe(`GET /electronicmail/addresses/${address}`);
  expect(asked.indexOf('PUT /identity')).toBeGreaterThan(first);
  expect(server.world.byEmail('new@mail.com')?.password).toBe('a good one');

  // The sign-up outlasts a reload, which returns to the question and not to the start.
  await page.reload();
  await expect(firstQuestion(page)).toBeVisible();
});

test('a sign-up whose answer was lost still begins the questionnaire, also from a new form', async ({
  open,
}) => {
  const page = await open();
  let isLost = false;
  await page.route('**/identity', async route => {
    // Only the first PUT is lost; other methods and the second attempt pass through.
    if (route.request().method() !== 'PUT' || isLost) {
      return route.continue();
    }
    // The request does reach the server, so the account exists, but the abort hides the answer
    // from the page. The flag is set last, so the poll below ends only after the page has lost its
    // answer.
    await route.fetch();
    await route.abort();
    isLost = true;
  });
  await fillForm(page, 'new@mail.com', 'a good one');
  await expect.poll(() => isLost).toBe(true);
  // Waiting starts before the form is sent again, or the request could slip by unseen. The method
  // is tested first because the key lookup needs a request with a JSON body.
  const begun = page.waitForRequest(
    request => request.method() === 'PATCH' && 'relationship-goals' in request.postDataJSON(),
  );
  await page.getByRole('button', {name: 'Back button'}).click();
  await fillForm(page, 'new@mail.com', 'a good one');
  await begun;
  await expect(firstQuestion(page)).toBeVisible();
});

test('an address that is not real turns red and makes no account', async ({open, server}) => {
  server.rule({path: '/electronicmail/**', body: {valid: false}});
  const page = await open();
  await fillForm(page, 'new@mail.com', 'a good one');
  const email = page.getByPlaceholder('Email');
  // Only the field at fault may turn red, and editing it clears the colour again.
  await expect(email).toHaveCSS('border-color', ERROR);
  await expect(page.getByPlaceholder('Password')).not.toHaveCSS('border-color', ERROR);
  expect(requests(server)).not.toContain('PUT /identity');
  await email.fill('other@mail.com');
  await expect(email).not.toHaveCSS('border-color', ERROR);
});

test('a known address signs in with its password only', async ({open, server}) => {
  const page = await open();
  await fillForm(page, 'anna@orvel.test', 'something else');
  const password = page.getByPlaceholder('Password');
  await expect(password).toHaveCSS('border-color', ERROR);
  await expect(page.getByPlaceholder('Email')).not.toHaveCSS('border-color', ERROR);

  await password.fill('orvel-local');
  // Enter in the password field has to submit just as the button does.
  await password.press('Enter');
  await expect(homeTab(page)).toBeVisible();
  // Signing in must not write to a member the way setting up a new one does.
  expect(requests(server).some(request => request.startsWith('PATCH /orvel'))).toBe(false);
});

test('a server that fails frees the button', async ({open, server}) => {
  const restore = server.rule({method: 'PUT', path: '/identity', status: 500});
  const page = await open();
  await fillForm(page, 'new@mail.com', 'a good one');
  // The button may still be enabled before the press takes effect, so the test first waits for the
  // request to arrive. Only then does an enabled button mean that it was freed.
  await expect.poll(() => requests(server)).toContain('PUT /identity');
  await expect(continueButton(page)).toBeEnabled();
  restore();
  // The form keeps what was typed, so a second press is enough once the rule is lifted.
  await continueButton(page).click();
  await expect(firstQuestion(page)).toBeVisible();
});

test.describe('Google', () => {
  const google = (page: Page) => page.getByRole('button', {name: 'Join with Google'});

  test('makes an account with the name known there, and signs in later', async ({open, server}) => {
    const page = await open();
    await google(page).click();
    await chooseAccount(page, 'gina@mail.com', 'Gina');
    await expect(firstQuestion(page)).toBeVisible();
    await expect(page.getByPlaceholder('Your Name')).toHaveValue('Gina');
    const member = [...server.world.members.values()].find(({provider}) =>
      provider?.startsWith('google://'),
    );
    expect(member).toMatchObject({provider: 'google://gina@mail.com', name: 'Gina'});

    // With the questionnaire marked as complete, the next sign-in has to lead home and not to the
    // first question.
    await server.control.change(member?.id ?? '', {tags: {'onboarding.complete': true}});
    // Clearing the storage and reloading makes the page forget the session, so the same account
    // signs in afresh, this time without a name.
    await page.evaluate(() => localStorage.clear());
    await page.reload();
    await google(page).click();
    await chooseAccount(page, 'gina@mail.com');
    await expect(homeTab(page)).toBeVisible();
  });

  test('takes no second press while it signs somebody in', async ({open, server}) => {
    // The sign-in never gets its answer, so the page stays busy for the whole test.
    server.rule({method: 'PUT', path: '/identity', silent: true});
    const page = await open();
    await google(page).click();
    await chooseAccount(page, 'gina@mail.com', 'Gina');
    await expect(accountSheet(page)).toBeHidden();
    await google(page).click();
    // Long enough for a chooser to come up.
    await page.waitForTimeout(500);
    await expect(page.getByRole('progressbar')).toBeVisible();
    await expect(accountSheet(page)).toBeHidden();
  });

  test('that answers late leaves whoever has signed in by e-mail meanwhile alone', async ({
    open,
    server,
  }) => {
    const gina = server.control.member({name: 'Gina'});
    // Ties the member to the Google account, so choosing it finds an existing member instead of
    // making one.
    server.world.member(gina.id).provider = 'google://gina@mail.com';
    // Only the first such request is held for nine seconds. That is Google's, so the one from the
    // e-mail form is answered at once.
    server.rule({method: 'GET', path: '/identity', delayMs: 9000, times: 1});
    const page = await open();
    // Both ways of signing in ask the same address, and the authorization header tells them apart.
    // The wait is set up before the press so that the answer cannot be missed.
    const answered = page.waitForResponse(
      response =>
        response.url().endsWith('/identity') &&
        response.request().headers().authorization?.startsWith('Google') === true,
    );
    await google(page).click();
    await chooseAccount(page, 'gina@mail.com');
    await expect(accountSheet(page)).toBeHidden();
    await fillForm(page, 'anna@orvel.test', 'orvel-local');
    // The checks mean something only after the late answer has come in. It must neither raise an
    // alert nor load the other member's private data.
    await answered;
    await expect(homeTab(page)).toBeVisible();
    await expect(page.getByRole('alertdialog')).toBeHidden();
    expect(requests(server)).not.toContain(`GET /users/private/${gina.id}`);
  });

  test('offers its own chooser when the phone has no account; closing it says nothing', async ({
    open,
  }) => {
    const page = await open();
    await google(page).click();
    await accountSheet(page).getByRole('button', {name: 'No account on this phone'}).click();
    await expect(accountSheet(page).getByRole('button', {name: 'Let it fail'})).toBeVisible();
    // Both choosers offer to fail, so the absence of this entry is what marks the second one.
    await expect(accountSheet(page).getByText('No account on this phone')).toBeHidden();
    await accountSheet(page).getByRole('button', {name: 'Cancel'}).click();
    await expect(page.getByRole('progressbar')).toBeHidden();
    await expect(page.getByRole('alertdialog')).toBeHidden();
  });

  test('comes after the consent where that is asked for', async ({open, server}) => {
    // This location makes the application ask for consent. The sign-in must wait without a
    // spinner, and rejecting everything still lets it go on.
    server.rule({path: '/location', body: {country: 'DE', city: 'Berlin'}});
    const page = await open();
    await google(page).click();
    const consent = page.getByRole('dialog', {name: 'Orvel asks for your consent'});
    await expect(consent).toBeVisible();
    await expect(page.getByRole('progressbar')).toBeHidden();
    await consent.getByText('Reject all').click();
    await chooseAccount(page, 'gina@mail.com', 'Gina');
    await expect(firstQuestion(page)).toBeVisible();
  });

  test('a refusal is told', async ({open, server}) => {
    server.rule({method: 'PUT', path: '/identity', status: 500});
    const page = await open();
    await google(page).click();
    // The first failure happens in the chooser, before the server is asked; the second comes from
    // the rule above. Both must show the same alert, and the first is closed so that the second is
    // seen to be new.
    await accountSheet(page).getByRole('button', {name: 'Let it fail'}).click();
    const alert = page.getByRole('alertdialog', {name: 'Something Went Wrong'});
    await alert.getByRole('button', {name: 'Close'}).click();

    await google(page).click();
    await chooseAccount(page, 'gina@mail.com');
    await expect(alert).toBeVisible();
    await expect(page.getByRole('progressbar')).toBeHidden();
  });
});

test('Apple tells the name only once, and the questionnaire knows it later', async ({
  open,
  server,
}) => {
  const page = await open({platform: 'ios'});
  const apple = page.getByRole('button', {name: 'Sign in with Apple'});
  await apple.click();
  // Cancelling comes first to show that it frees the button and leaves the next press working.
  await accountSheet(page).getByRole('button', {name: 'Cancel'}).click();
  await expect(page.getByRole('progressbar')).toBeHidden();

  await apple.click();
  await chooseAccount(page, 'pia@mail.com', 'Zoë');
  await expect(page.getByPlaceholder('Your Name')).toHaveValue('Zoë');
  const names = () => [...server.world.members.values()].map(({name}) => name);
  await expect.poll(names).toContain('Zoë');
  // What Apple told is kept on the device under the address.
  const known = await page.evaluate(() =>
    localStorage.getItem('pia@mail.com.apple-sign-in.authentication-info'),
  );
  expect(JSON.parse(known ?? '')).toMatchObject({email: 'pia@mail.com'});
});

test('an iPhone is asked for tracking before Facebook, and a refusal says what to allow', async ({
  open,
}) => {
  const page = await open({
    platform: 'ios',
    stored: {
      // Else the question comes at the start, as soon as notifications are decided.
      'remote-config': {...FACEBOOK_ON, vazevidi__features__user_tracking_request_enabled: 'false'},
      'device.asks-at-start': true,
    },
  });
  const facebook = page.getByRole('button', {name: 'Facebook auth button'});
  // Answers the question about notifications, which comes before anything else can be pressed.
  await page.getByRole('button', {name: 'Don’t Allow'}).click();
  await facebook.click();
  await page.getByRole('button', {name: 'Ask App Not to Track'}).click();
  await expect(page.getByText(/allow tracking for Orvel/)).toBeVisible();
  // The refusal leads to the settings, where tracking is switched on. The next press then goes
  // straight to the account chooser.
  await page.getByRole('button', {name: 'Allow in Settings'}).click();
  await page.getByRole('button', {name: 'Tracking: Off'}).click();
  await page.getByRole('button', {name: 'Done'}).click();
  await facebook.click();
  await chooseAccount(page, 'fay@mail.com', 'Fay');
  await expect(firstQuestion(page)).toBeVisible();
});

test('Facebook fills the new account, and a picture that fails keeps nobody out', async ({
  open,
  server,
}) => {
  server.rule({method: 'POST', path: '/users/*/photos', status: 500});
  const page = await open({
    stored: {'remote-config': FACEBOOK_ON},
  });
  await page.getByRole('button', {name: 'Facebook auth button'}).click();
  await chooseAccount(page, 'fay@mail.com', 'Fay');
  await expect(page.getByPlaceholder('Your Name')).toHaveValue('Fay');
  const member = [...server.world.members.values()].find(({provider}) => provider);
  // The chooser asks only for an address and a name, so the gender and the birthday must come from
  // the Facebook profile. The failed picture upload must not hold these back.
  expect(member).toMatchObject({name: 'Fay', gender: 'fem', birthday: '1994-07-04T00:00:00.000Z'});
});
