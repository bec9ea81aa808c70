import {hintWasShown as stored} from './feed';
import {expect, test} from './harness';
import {eventsSent} from './memberRequests';
import {expectScreen, openRoute} from './screens';
import {answerStore, changeCatalogue, changeStore, storeCharges, storeSheet} from './store';
import {buyVoziz, closeShop, continueButton, packOf, shopOf} from './voziz';

const CATALOGUE = {method: 'GET', path: '/credits/mall/*/credits'};

test.describe('with motion', () => {
  test.use({contextOptions: {reducedMotion: 'no-preference'}});

  for (const platform of ['android', 'ios'] as const) {
    test(`${platform}: the package that is shown is charged, once`, async ({
      server,
      signedInAs,
    }) => {
      const path = '/?link=orvel:///buy-voziz';
      const {page, id} = await signedInAs({gender: 'mal', balance: 0}, {stored, platform, path});
      await shopOf(page).waitFor();
      await expect(shopOf(page).getByRole('radio')).toHaveText([
        '20 Voziz$0.13 each$2.50',
        '100 Voziz$0.10 eachSave 23%$10.00',
        '500 Voziz$0.08 eachSave 38%$40.00',
      ]);
      await expect(packOf(page, 100)).toBeChecked();
      await expect(page.getByText('Restore Purchases')).toHaveCount(platform === 'ios' ? 1 : 0);
      // The slides turn by themselves.
      await expect(page.getByRole('img', {name: /^Page [234] of 4$/})).toBeVisible();

      await continueButton(page).click();
      await expect(packOf(page, 500)).toBeDisabled();
      await answerStore(page, 'Cancel');
      await packOf(page, 500).click();
      await continueButton(page).dblclick();
      await expect(storeSheet(page)).toContainText('$40.00');
      await answerStore(page, 'Buy');
      await expectScreen(page, 'Feed');

      expect(await storeCharges(page)).toEqual(['orvel.voziz.500']);
      expect(server.world.member(id).balance).toBe(500);
      await expect
        .poll(() => eventsSent(server, 'Orvel_buy-voziz_choose_click_next'))
        .toMatchObject([
          {value: '100 voziz', Source_from: 'profile'},
          {value: '500 voziz', Source_from: 'profile'},
        ]);
    });
  }
});

test('a failed catalogue is asked for again, and the newest one is what is bought', async ({
  page,
  server,
  signedInAs,
}) => {
  await changeStore(page, {currency: 'EUR', rate: 2});
  const mend = server.rule({...CATALOGUE, status: 500});
  await signedInAs({}, {stored});
  await openRoute(page, 'BuyVoziz');
  await expect(continueButton(page)).toBeDisabled();
  await expect.poll(() => server.log.after().some(({query}) => query?.shop)).toBe(true);
  await closeShop(page);

  mend();
  await openRoute(page, 'BuyVoziz');
  await expect(packOf(page, 100)).toHaveText('100 Voziz0.20 € eachSave 20%20.00 €');
  await closeShop(page);

  changeCatalogue(server, products => products.filter(({sku}) => sku !== 'orvel.voziz.100'));
  server.rule({...CATALOGUE, delayMs: 2000});
  await openRoute(page, 'BuyVoziz');
  await expect(packOf(page, 100)).toBeChecked();
  await expect(packOf(page, 500)).toBeChecked();
  await buyVoziz(page);
  expect(await storeCharges(page)).toEqual(['orvel.voziz.500']);
});
