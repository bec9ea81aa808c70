import type {Locator} from '@playwright/test';
import {allow, makePhoto, pickFromLibrary} from './device';
import {expect, joinButton, test} from './harness';
import {newcomer, press} from './questionnaire';

const PHONES = [
  {platform: 'android', top: 24, bottom: 48},
  {platform: 'ios', top: 47, bottom: 34},
] as const;

for (const {platform, top, bottom} of PHONES) {
  const liesBetweenBars = (control: Locator) =>
    expect(async () => {
      const box = await control.evaluate(element => {
        const {top, bottom} = element.getBoundingClientRect();
        return {above: top, below: window.innerHeight - bottom};
      });
      expect(box.above).toBeGreaterThanOrEqual(top);
      expect(box.below).toBeGreaterThanOrEqual(bottom);
    }).toPass({timeout: 10_000});

  test(`the bars of ${platform} cover nothing of the start and the sign-up`, async ({open}) => {
    const page = await open({platform, bars: true});
    await liesBetweenBars(page.getByText('Privacy Policy').last());
    await joinButton(page).click();
    await liesBetweenBars(page.getByRole('button', {name: 'Reset Password'}));
    await liesBetweenBars(page.getByText('Continue'));
  });

  test(`the bars of ${platform} cover nothing of the photo sheet`, async ({signedInAs}) => {
    const {page} = await signedInAs(
      {...newcomer, name: 'Robin', gender: 'fem', photos: 0},
      {platform, bars: true, stored: {'registration-quiz.quiz-step': 'PhotoQuestion'}},
    );
    await press(page, 'Add Photo');
    const photo = await makePhoto(300, 400);
    // An iPhone asks first.
    await Promise.all([pickFromLibrary(page, photo), platform === 'ios' && allow(page)]);
    await liesBetweenBars(page.getByRole('button', {name: 'Next'}));
  });
}
