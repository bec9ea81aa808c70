import type {Page} from '@playwright/test';
import type {ServerProduct} from '@/api/records';
import type {StoreSettings} from '@/platform/billing/playedProducts';
import type {Charge, SheetAnswer} from '@/platform/billing/playStore';
import type {StandIn} from '../server/startServer';

/** The store's sheet, which names the product, its sku and its price. */
export const storeSheet = (page: Page) => page.getByRole('menu', {name: 'Store', exact: true});

export const answerStore = (page: Page, answer: SheetAnswer) =>
  storeSheet(page).getByRole('button', {name: answer, exact: true}).click();

/** Every payment so far, with how it stands in the store. */
export const storeLedger = (page: Page): Promise<Charge[]> =>
  page.evaluate(() =>
    JSON.parse(
      localStorage.getItem(`store.charges.${sessionStorage.getItem('orvel.platform')}`) ?? '[]',
    ),
  );

/** The skus that were paid for. */
export const storeCharges = async (page: Page) => (await storeLedger(page)).map(({sku}) => sku);

/** Before or after the application opens; it asks the store for prices once between restarts. */
export const changeStore = async (page: Page, settings: StoreSettings) => {
  const text = JSON.stringify(settings);
  if (page.url() === 'about:blank') {
    await page.addInitScript(first => {
      localStorage.setItem('store.settings', localStorage.getItem('store.settings') ?? first);
    }, text);
  } else {
    await page.evaluate(next => localStorage.setItem('store.settings', next), text);
  }
};

type Product = Omit<ServerProduct, 'methods'>;

/** Changes what the server sells, and the store's shelf with it. */
export const changeCatalogue = (
  {world, control}: StandIn,
  change: (products: Product[]) => Product[],
) => control.setProducts(change(world.receipts.products));
