import {expect, test} from './harness';

test('the start screen appears', async ({open}) => {
  const page = await open();
  await expect(page.getByText('Join with Email')).toBeVisible();
});
