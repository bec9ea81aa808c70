import type {Page, Route} from '@playwright/test';
import type {StandIn} from '../server/startServer';
import {allow, closeAlert, makePhoto, pickFromLibrary} from './device';
import {expect, test} from './harness';
import {answer, expectStep, join, newcomer, press, restartOnceSaved, walk} from './questionnaire';
import {
  BIRTHDAY,
  FIRST_PHOTO,
  GENDER,
  HEIGHT,
  IDENTITY,
  LIFESTYLE,
  LOOKING_FOR,
  MORE_PHOTOS,
  NAME,
  ORIENTATION,
  PARTNER,
  PREFERENCE,
  SELFIE,
  WISHES,
  WOMAN_END,
  WOMAN_INTRODUCTION,
} from './questionnaireSteps';

const takeSelfie = async (page: Page) => {
  await walk(page, [SELFIE]);
  await allow(page);
  await press(page, 'Take a Photo');
  await press(page, 'Next');
};

const addPhoto = async (page: Page) => {
  await pickFromLibrary(page, await makePhoto(600, 800));
};

test.describe('from a new address to the home tabs', () => {
  const people = [
    {
      who: 'a man',
      steps: [
        {...GENDER, options: ['Man']},
        {title: 'Let’s Make Your Fantasies Come True!', button: 'Dive In!'},
        {...ORIENTATION, options: ['Gay']},
        {...PARTNER, options: ["I'm Single"]},
        {...LOOKING_FOR, options: ['Anyone']},
        {...IDENTITY, button: 'Skip'},
        {...PREFERENCE, options: ['Polyamorous']},
        {...LIFESTYLE, button: 'Skip'},
        HEIGHT,
        {...WISHES, button: 'Skip'},
      ],
      end: [
        {title: 'You’re Stepping into the Judgment-Free Zone', button: 'Awesome!'},
        {title: 'Ready to Play?', button: 'I’m In!'},
      ],
      saved: {
        gender: 'mal',
        preferences: {
          'gender-identity': 'man',
          'sexual-orientation': 'gay-lesbian',
          partner: false,
          'looking-for': ['woman', 'man', 'non-binary', 'woman-man', 'woman-woman', 'man-man'],
          'relationship-preference': 'polyamorous',
        },
      },
    },
    {
      who: 'a woman',
      steps: [
        {...GENDER, options: ['Woman']},
        ...WOMAN_INTRODUCTION,
        {...ORIENTATION, options: ['Lesbian']},
        {...PARTNER, options: ["I'm Single"]},
        {...LOOKING_FOR, options: ['Woman', 'Non-binary']},
        {...IDENTITY, options: ['Demisexual', 'Asexual']},
        {...PREFERENCE, options: ['Monoamorous']},
        {...LIFESTYLE, options: ['Touch Lover', 'Street Art']},
        HEIGHT,
        {...WISHES, text: 'Somebody to laugh with'},
      ],
      end: WOMAN_END,
      saved: {
        gender: 'fem',
        interests: ['touch-lover', 'street-art'],
        preferences: {
          'gender-identity': 'woman',
          'sexual-orientation': 'gay-lesbian',
          'looking-for': ['woman', 'non-binary'],
          'sexual-identity': ['demisexual', 'asexual'],
        },
      },
    },
    {
      who: 'a non-binary person',
      steps: [
        {...GENDER, options: ['Non-binary']},
        ...WOMAN_INTRODUCTION,
        {...ORIENTATION, options: ['Queer']},
        {...PARTNER, options: ["I'm Single"]},
        {...LOOKING_FOR, options: ['Man']},
        {...IDENTITY, button: 'Skip'},
        {...PREFERENCE, options: ['Ambiamorous']},
        {...LIFESTYLE, options: ['Night Owl']},
        HEIGHT,
        {...WISHES, button: 'Skip'},
      ],
      end: WOMAN_END,
      saved: {gender: 'fem', preferences: {'gender-identity': 'non-binary'}},
    },
  ];
  for (const {who, steps, end, saved} of people) {
    test(who, async ({open, server}) => {
      test.slow();
      const page = await open();
      await join(page, 'new@mail.com');
      await walk(page, [NAME, BIRTHDAY, ...steps]);
      await takeSelfie(page);
      await walk(page, [FIRST_PHOTO]);
      await addPhoto(page);
      await press(page, 'Next');

      await walk(page, [{...MORE_PHOTOS, button: 'Add Photos'}]);
      await addPhoto(page);
      await press(page, 'Next');
      await walk(page, end);
      const member = server.world.byEmail('new@mail.com');
      if (member?.gender === 'mal') {
        await expect(page.getByRole('heading', {name: 'Almost There!'})).toBeVisible();
        await expect.poll(() => member.waitList, {timeout: 30_000}).toBe('in-progress');
        server.control.change(member.id, {waitlist: 'approved'});
      }
      await expect(page.getByTestId('feed-screen-tab')).toBeVisible();
      expect(member).toMatchObject({name: 'Robin', height: 170, ...saved});
      expect(member?.files).toHaveLength(2);
      // The first filters are made of these answers, and find somebody.
      await expect(page.getByTestId(/^feed-card-/).first()).toBeVisible({timeout: 30_000});
      expect(member?.filters).toMatchObject({
        'looking-for': member?.preferences['looking-for'],
        'relationship-preference': [member?.preferences['relationship-preference']],
      });
    });
  }
});

test.describe('answers are kept', () => {
  const at = (step: string, answers = {}) => ({
    stored: {
      'registration-quiz.quiz-step': step,
      'registration-quiz.quiz-temporary-answers': answers,
    },
  });

  test('on the way back and after a restart', async ({server, signedInAs}) => {
    const {page, id} = await signedInAs(newcomer, at('GenderIdentityQuestion'));
    await walk(page, [
      {...GENDER, options: ['Woman']},
      ...WOMAN_INTRODUCTION,
      {...ORIENTATION, options: ['Bisexual']},
    ]);
    await expectStep(page, PARTNER);
    await restartOnceSaved(page, 'bisexual');
    await expectStep(page, PARTNER);
    await press(page, 'Back button');
    await expectStep(page, ORIENTATION);
    await expect(page.getByRole('radio', {name: 'Bisexual'})).toBeChecked();
    await page.reload();
    await expect(page.getByRole('radio', {name: 'Bisexual'})).toBeChecked();
    await walk(page, [
      {...ORIENTATION, options: ['Queer']},
      {...PARTNER, options: ["I'm Single"]},
    ]);
    await expectStep(page, LOOKING_FOR);
    const sent = () =>
      server.log
        .after()
        .filter(({method, path}) => method === 'PATCH' && path.startsWith('/orvel/'))
        .map(({body}) => body);
    await expect
      .poll(sent)
      .toEqual([
        {'gender-identity': 'woman'},
        {'sexual-orientation': 'bisexual'},
        {'sexual-orientation': 'queer'},
        {partner: false},
      ]);
    expect(server.world.member(id).preferences).toMatchObject({'sexual-orientation': 'queer'});
  });

  test('by a slow server', async ({server, signedInAs}) => {
    const {page, id} = await signedInAs(newcomer, at('NameQuestion'));
    await expectStep(page, NAME);
    server.rule({method: 'PATCH', path: '/**', delayMs: 2000});
    await walk(page, [NAME, BIRTHDAY, {...GENDER, options: ['Woman']}, ...WOMAN_INTRODUCTION]);
    await walk(page, [{...ORIENTATION, options: ['Bisexual']}]);
    await expectStep(page, PARTNER);
    await press(page, 'Back button');
    await walk(page, [{...ORIENTATION, options: ['Queer']}]);
    await expectStep(page, PARTNER);
    await expect
      .poll(() => server.world.member(id), {timeout: 20_000})
      .toMatchObject({name: 'Robin', gender: 'fem', preferences: {'sexual-orientation': 'queer'}});
  });

  test('for a server that fails', async ({server, signedInAs}) => {
    const {page, id} = await signedInAs(newcomer, at('NameQuestion'));
    await expectStep(page, NAME);
    const mend = server.rule({method: 'PATCH', path: '/**', status: 500});
    await answer(page, NAME);
    await expect(page.getByText('Something Went Wrong')).toBeVisible();
    await press(page, 'Close');
    await page.reload();
    await expectStep(page, NAME);
    mend();
    await walk(page, [NAME, BIRTHDAY]);
    await expectStep(page, GENDER);

    const mendAgain = server.rule({method: 'PATCH', path: '/**', status: 500});
    await walk(page, [{...GENDER, options: ['Woman']}, ...WOMAN_INTRODUCTION]);
    await walk(page, [{...ORIENTATION, options: ['Queer']}]);
    await expectStep(page, PARTNER);
    mendAgain();
    await page.reload();
    await press(page, 'Back button');
    await walk(page, [ORIENTATION]);
    await expectStep(page, PARTNER);
    await expect
      .poll(() => server.world.member(id).preferences)
      .toMatchObject({'sexual-orientation': 'queer'});
  });

  test('beyond the last press, until the next start', async ({server, signedInAs}) => {
    const mend = server.rule({method: 'PATCH', path: '/**', status: 500});
    const {stored} = at('AgreeAndContinue');
    const unsaved = {preferences: {'sexual-orientation': 'queer'}};
    const {page, id} = await signedInAs(
      {...newcomer, gender: 'fem', photos: 1},
      {stored: {...stored, 'registration-quiz.quiz-unsaved-answers': unsaved}},
    );
    await walk(page, WOMAN_END);
    await expect(page.getByTestId('feed-screen-tab')).toBeVisible();
    mend();
    await page.reload();
    await expect.poll(() => server.world.member(id).preferences).toMatchObject(unsaved.preferences);
  });
});

test.describe('a partner', () => {
  const invite = ({control, world}: StandIn) => {
    const {id} = control.member({name: 'Cleo'});
    const code = world.invites.create(world.member(id), 'partner');
    const stored = {
      'registration-quiz.quiz-step': 'SexualOrientationQuestion',
      'partners.partner-invite-data': {userId: id, code, declined: false},
    };
    return {inviterId: id, code, stored};
  };
  const INVITATION = {title: 'Cleo Invites You to Be Partners'};
  const orient = (page: Page) => walk(page, [{...ORIENTATION, options: ['Queer']}]);

  test('whose invitation is declined is asked for once', async ({server, signedInAs}) => {
    const {stored} = invite(server);
    const {page} = await signedInAs({...newcomer, gender: 'fem'}, {stored});
    await orient(page);
    await walk(page, [{...INVITATION, button: 'Not this Time'}]);
    await expectStep(page, PARTNER);
    await press(page, 'Back button');
    await walk(page, [ORIENTATION]);
    await expectStep(page, PARTNER);
  });

  test('whose invitation is accepted is linked', async ({server, signedInAs}) => {
    const {inviterId, stored} = invite(server);
    const {page, id} = await signedInAs({...newcomer, gender: 'fem'}, {stored});
    await orient(page);
    await walk(page, [{...INVITATION, button: 'Accept and Continue'}]);
    await expectStep(page, LOOKING_FOR);
    expect([...server.world.member(id).partners]).toContain(inviterId);
  });

  test('is linked no more after going back and declining', async ({server, signedInAs}) => {
    const {stored} = invite(server);
    const {page, id} = await signedInAs({...newcomer, gender: 'fem'}, {stored});
    await orient(page);
    await walk(page, [{...INVITATION, button: 'Accept and Continue'}]);
    await expectStep(page, LOOKING_FOR);
    await page.reload();
    await walk(page, [
      {...LOOKING_FOR, button: 'Back button'},
      {...INVITATION, button: 'Accept and Continue'},
      {...LOOKING_FOR, button: 'Back button'},
    ]);
    server.rule({method: 'DELETE', path: '/benefits/**', status: 500, times: 1});
    await press(page, 'Not this Time');
    await closeAlert(page);
    await press(page, 'Not this Time');
    await expectStep(page, PARTNER);
    expect(server.world.member(id).partners.size).toBe(0);
  });

  test('is not linked by an acceptance that was still on its way when it was declined', async ({
    server,
    signedInAs,
  }) => {
    const {stored} = invite(server);
    const {page, id} = await signedInAs({...newcomer, gender: 'fem'}, {stored});
    await orient(page);
    const held = new Promise<Route>(resolve => page.route('**/benefits/*/invites', resolve));
    await press(page, 'Accept and Continue');
    const acceptance = await held;
    await walk(page, [
      {...INVITATION, button: 'Back button'},
      ORIENTATION,
      {...INVITATION, button: 'Not this Time'},
    ]);
    // Time for the refusal to overtake it.
    await page.waitForTimeout(1000);
    await acceptance.continue();

    await expectStep(page, PARTNER);
    const answers = () =>
      server.log
        .after()
        .filter(({method, path}) => /PUT|DELETE/.test(method) && path.includes('/invites'))
        .map(({method}) => method);
    await expect.poll(answers).toEqual(['PUT', 'DELETE']);
    expect(server.world.member(id).partners.size).toBe(0);
    await expect(page.getByRole('alertdialog')).toBeHidden();
  });

  test('can be accepted again after a failure', async ({server, signedInAs}) => {
    const {inviterId, stored} = invite(server);
    server.rule({method: 'PUT', path: '/benefits/*/invites', status: 500, times: 1});
    const {page, id} = await signedInAs(newcomer, {stored});
    await orient(page);
    await press(page, 'Accept and Continue');
    await closeAlert(page);
    await press(page, 'Accept and Continue');
    await expectStep(page, LOOKING_FOR);
    expect([...server.world.member(id).partners]).toEqual([inviterId]);
  });

  test('who withdraws while the invitation shows is asked for', async ({server, signedInAs}) => {
    const {inviterId, code, stored} = invite(server);
    const {page} = await signedInAs(newcomer, {stored});
    await orient(page);
    await expectStep(page, INVITATION);
    server.world.invites.withdraw(server.world.member(inviterId), code, 'partner');
    await press(page, 'Accept and Continue');
    await closeAlert(page);
    await expectStep(page, PARTNER);
  });

  for (const [who, failure] of Object.entries({
    'has left': {status: 404},
    'never loads': {silent: true},
  })) {
    test(`who ${who} holds nobody up`, async ({server, signedInAs}) => {
      const {inviterId, stored} = invite(server);
      server.rule({method: 'GET', path: `/users/${inviterId}`, ...failure});
      const {page} = await signedInAs(newcomer, {stored});
      await orient(page);
      await walk(page, [
        {...PARTNER, options: ["I'm Single"]},
        {...LOOKING_FOR, button: 'Back button'},
      ]);
      await expectStep(page, PARTNER);
    });
  }

  test('need not be invited in the companion’s variant', async ({signedInAs}) => {
    const {page} = await signedInAs(
      {...newcomer, advertising: 'ai.bot.flow'},
      {stored: {'registration-quiz.quiz-step': 'PartnerQuestion'}},
    );
    await walk(page, [
      {...PARTNER, label: '1 of 11', options: ['I Have a Partner / Partners']},
      {title: 'Add Your Partner on Orvel', button: 'Skip'},
    ]);
    await expectStep(page, {...LOOKING_FOR, label: '2 of 11'});
  });

  test('whose invitation was withdrawn holds nobody up', async ({signedInAs}) => {
    const {page} = await signedInAs(newcomer, {
      stored: {'registration-quiz.quiz-step': 'InvitedToBePartner'},
    });
    await expectStep(page, PARTNER);
  });

  test('can be invited by a link, one for three taps', async ({server, signedInAs}) => {
    const {page} = await signedInAs(
      {...newcomer, gender: 'mal'},
      {stored: {'registration-quiz.quiz-step': 'PartnerQuestion'}},
    );
    await walk(page, [{...PARTNER, options: ['I Have a Partner / Partners']}]);
    server.rule({path: '/benefits/*/invites/code/partner', delayMs: 2000});
    let asked = 0;
    page.on('request', request => (asked += Number(request.url().endsWith('/code/partner'))));
    await page.getByRole('button', {name: 'Share Invite Link'}).click({clickCount: 3, delay: 250});
    await press(page, 'Copy');
    expect(asked).toBe(1);
    await expect(page.getByText('Confirming')).toBeVisible();
    await press(page, 'Continue');
    await expectStep(page, LOOKING_FOR);
  });
});

test('another member begins anew', async ({server, signedInAs}) => {
  const {id} = server.control.member();
  const {page} = await signedInAs(newcomer, {
    stored: {
      'registration-quiz.quiz-step': 'SexualOrientationQuestion',
      'registration-quiz.quiz-owner': id,
      'registration-quiz.quiz-temporary-answers': {'sexual-orientation': 'queer'},
    },
  });
  await expectStep(page, NAME);
});

test('the AI companion comes between two parts', async ({server, signedInAs}) => {
  const {page, id} = await signedInAs({...newcomer, advertising: 'ai.bot.flow'});
  await walk(page, [
    {...NAME, label: '1 of 4'},
    {...BIRTHDAY, label: '2 of 4'},
    {...GENDER, label: '3 of 4', options: ['Man']},
    {...ORIENTATION, label: '4 of 4', options: ['Straight']},
    {title: 'Veya Is Ready to Meet You!', button: 'Sounds Fun!'},
    {title: 'Are You In?', button: 'Start Chatting'},
  ]);
  await expect(page.getByTestId('chat-2')).toBeAttached();
  expect(server.world.member(id).tags).toContain('onboarding.first.part.complete');
});

test('the second part can be left for the application and gone on with', async ({signedInAs}) => {
  const {page} = await signedInAs(
    {...newcomer, advertising: 'ai.bot.flow'},
    {stored: {'registration-quiz.quiz-step': 'LetMinglingBegin'}},
  );
  await walk(page, [
    {title: 'Let The Mingling Begin!', button: 'Fill The Profile!'},
    {...PARTNER, label: '1 of 11', options: ["I'm Single"]},
  ]);
  await expectStep(page, {...LOOKING_FOR, label: '2 of 11'});
  await press(page, 'Close');
  await expect(page.getByTestId('feed-screen-tab')).toBeVisible();
  await page.reload();
  await expectStep(page, {...LOOKING_FOR, label: '2 of 11'});
});
