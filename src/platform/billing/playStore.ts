import type {OperatingSystem} from '../device/types';
import {playedProduct, type StoreSettings, type Ware} from './playedProducts';
import type {Billing, StorePurchase} from './types';

export const SHEET_ANSWERS = ['Buy', 'Refuse', 'Charge and Fail', 'No Answer', 'Cancel'] as const;
export type SheetAnswer = (typeof SHEET_ANSWERS)[number];

/** One payment of the store's account. */
export type Charge = {
  id: string;
  sku: string;
  price: string;
  isSubscription: boolean;
  /** A subscription runs once it is finished; a pack is gone then. */
  state: 'unfinished' | 'running' | 'over';
};

type Stage = {
  system: OperatingSystem;
  wares(): Promise<Ware[]>;
  settings(): StoreSettings;
  /** They outlive the application. */
  charges: {read(): Charge[]; write(charges: Charge[]): void};
  showSheet(offer: {sku: string; title: string; price: string}): Promise<SheetAnswer>;
  showOwned(title: string): void;
};

const never = () => new Promise<never>(() => {});
const tokenOf = ({id}: Charge) => `token-${id}`;

/** An app store with one account, which behaves as the one of the given phone. */
export const playStore = ({system, charges, ...stage}: Stage): Billing => {
  const isAndroid = system === 'android';

  const toPurchase = (charge: Charge): StorePurchase => {
    const ids = {productId: charge.sku, transactionId: charge.id};
    const data = JSON.stringify({...ids, purchaseToken: tokenOf(charge)});
    return isAndroid
      ? {...ids, data, signature: `signature-${charge.id}`, purchaseToken: tokenOf(charge)}
      : {...ids, transactionReceipt: `receipt:${charge.sku}:${charge.id}`};
  };

  const setState = (id: string | undefined, state: Charge['state']) =>
    charges.write(charges.read().map(charge => (charge.id === id ? {...charge, state} : charge)));

  const answering = async <T>(call: keyof Billing, work: () => T | Promise<T>) => {
    const {silent, failing} = stage.settings();
    if (failing?.includes(call)) {
      throw new Error(`The store has failed at "${call}"`);
    }
    return silent?.includes(call) ? never() : work();
  };

  const waresOf = async (skus: string[]) =>
    (await stage.wares()).filter(
      ({sku}) => skus.includes(sku) && !stage.settings().unknown?.includes(sku),
    );

  const list = async (skus: string[], isListed: (ware: Ware) => unknown) =>
    (await waresOf(skus))
      .filter(isListed)
      .map(ware => playedProduct(ware, stage.settings(), system));

  const sell = async (sku: string, replacedToken?: string) => {
    const [ware] = await waresOf([sku]);
    const replaced = charges.read().find(charge => tokenOf(charge) === replacedToken);
    if (!ware || (replacedToken && replaced?.state !== 'running')) {
      throw new Error('The store cannot sell this');
    }
    if (isAndroid && charges.read().some(it => it.sku === sku && it.state === 'unfinished')) {
      stage.showOwned(ware.title);
      return null;
    }
    const price = playedProduct(ware, stage.settings(), system).formattedPrice;
    const answer = await stage.showSheet({sku, title: ware.title, price});
    if (answer === 'Cancel' || answer === 'No Answer') {
      return answer === 'Cancel' ? null : never();
    }
    if (answer === 'Refuse') {
      throw new Error('The payment was refused');
    }
    const id = `${Date.now()}${charges.read().length}`;
    const isSubscription = Boolean(ware.period);
    const charge: Charge = {id, sku, price, isSubscription, state: 'unfinished'};
    charges.write([...charges.read(), charge]);
    setState(replaced?.id, 'over');
    if (answer === 'Charge and Fail') {
      throw new Error('The store has lost its connection');
    }
    return toPurchase(charge);
  };

  const finish = ({transactionId}: StorePurchase, isConsumed: boolean) => {
    const isSubscription = charges.read().find(({id}) => id === transactionId)?.isSubscription;
    setState(transactionId, (isAndroid ? isConsumed : !isSubscription) ? 'over' : 'running');
  };

  return {
    connect: () => answering('connect', () => true),
    disconnect: () => answering('disconnect', () => true),
    products: skus => answering('products', () => list(skus, ware => !isAndroid || !ware.period)),
    subscriptions: skus => answering('subscriptions', () => list(skus, ware => ware.period)),
    requestPurchase: sku => answering('requestPurchase', () => sell(sku)),
    requestSubscription: ({sku, replaced}) =>
      answering('requestSubscription', () => sell(sku, replaced?.purchaseToken)),
    availablePurchases: () =>
      answering('availablePurchases', () =>
        charges
          .read()
          .filter(({state}) => state !== 'over')
          .map(toPurchase),
      ),
    finish: (purchase, isConsumed) => answering('finish', () => finish(purchase, isConsumed)),
  };
};
