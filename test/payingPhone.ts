/*
 * Runs the application's purchases in Jest against a played store and a local server, on a phone
 * that can be restarted. `restart` loads a new copy of the modules into `app`, and the other calls
 * go to whichever copy it holds at that moment. What has to outlive a restart is kept outside the
 * modules: stored values, charges, settings, log and signed-in member. The store and the storage
 * are wrapped anew for each run, and the wrappers compare run numbers to decide whether a call is
 * still answered.
 */
import {globalAgent} from 'node:http';
import {firstValueFrom, lastValueFrom, type Observable} from 'rxjs';
import type {StoreSettings} from '@/platform/billing/playedProducts';
import {type Charge, playStore, type SheetAnswer} from '@/platform/billing/playStore';
import type {OperatingSystem} from '@/platform/device/types';
import type {StandIn} from '../server/startServer';
import {wareOf} from '../server/world/catalogue';

type Account = {id: string; token: string};

/**
 * Requires inside a function run at each call, so after `jest.resetModules()` they give new
 * instances built on the mocks registered just before. Imports at the top would bind one copy for
 * good.
 */
const load = () => ({
  ...(require('@/api') as typeof import('@/api')),
  ...(require('@/stores/rootContext') as typeof import('@/stores/rootContext')),
  ...(require('@/stores/context') as typeof import('@/stores/context')),
  ...(require('./member') as typeof import('./member')),
  ...(require('@/core/logging') as typeof import('@/core/logging')),
  ...(require('@/services/purchases/Purchase') as typeof import('@/services/purchases/Purchase')),
  ...(require('@/services/purchases/catalogue/Stock') as typeof import('@/services/purchases/catalogue/Stock')),
  ...(require('@/services/purchases/restoring/PurchasesRestoring') as typeof import('@/services/purchases/restoring/PurchasesRestoring')),
});

/**
 * The application's purchases on a phone with the played store and the stand-in server. A restart
 * loads every module anew and cuts the old ones off; the store and the stored values stay.
 */
export const payingPhone = (server: StandIn, system: OperatingSystem) => {
  const stored = new Map<string, string>();
  let app: ReturnType<typeof load>;
  let member: Account | undefined;
  let run = 0;

  const connectTo = (host: string) =>
    app.api.init({
      productName: 'Orvel',
      appVersion: '1',
      currentDevice: 'test',
      httpEngine: 'axios',
      host,
    });

  /** What an earlier run still calls is never answered. */
  const ofThisRun = <Calls extends object>(calls: Calls) => {
    // The number is captured when the wrapper is made. A wrapper of run 1 called in run 2 does not
    // reach `call` at all. If the restart comes while `call` is pending, its effect stands but the
    // caller waits for ever.
    const mine = run;
    return Object.fromEntries(
      Object.entries(calls).map(([name, call]) => [
        name,
        async (...args: unknown[]) => {
          const answer = mine === run && (await call(...args));
          return mine === run ? answer : new Promise(() => {});
        },
      ]),
    );
  };

  const phone = {
    charges: [] as Charge[],
    settings: {} as StoreSettings,
    onSheet: async (): Promise<SheetAnswer> => 'Buy',
    logged: [] as {message: string}[],

    restart() {
      if (run > 0) {
        connectTo('http://127.0.0.1:1');
      }
      // Its connections end with it.
      globalAgent.destroy();
      // Has to come before `ofThisRun` below: the new wrappers capture this number, and the old
      // ones stop matching it.
      run += 1;
      jest.resetModules();
      jest.doMock('@/platform/device', () => ({
        operatingSystem: () => system,
        isAndroid: system === 'android',
        isIOS: system === 'ios',
      }));
      const billing = ofThisRun(store);
      jest.doMock('@/platform/billing', () => ({billing}));
      const storage = ofThisRun({
        // A `Map` gives undefined for a missing key, while this storage reports it as null.
        getItem: (key: string) => stored.get(key) ?? null,
        setItem: (key: string, value: string) => stored.set(key, value),
        removeItem: (key: string) => stored.delete(key),
      });
      jest.doMock('@react-native-async-storage/async-storage', () => storage);
      app = load();
      app.prepareContext();
      app.Logger.shared().info = record => phone.logged.push(record);
      connectTo(server.url);
      if (member) {
        app.signIn(server, member);
      }
    },

    signIn(next: Account) {
      if (member) {
        app.signOut();
      }
      member = next;
      app.signIn(server, next);
    },

    stock: (amount?: number, useCache?: boolean) =>
      app.Stock.shared(member?.id ?? '').packagesInStock(amount, useCache),

    async invoiceOf(sku: string) {
      const invoices = (await firstValueFrom(phone.stock())).flatMap(([, list]) => list);
      return invoices.find(invoice => invoice.sku === sku) as (typeof invoices)[number];
    },

    pay: (...args: Parameters<typeof app.Purchase.payAsync>) => app.Purchase.payAsync(...args),

    buy: async (sku: string) => (await phone.pay(await phone.invoiceOf(sku), 'like')).success,

    restore() {
      const restoring: Observable<unknown> = app.PurchasesRestoring.shared(
        member?.id ?? '',
      ).restorePayments();
      // Without a default, `lastValueFrom` rejects when the restoring completes without a value.
      return lastValueFrom(restoring, {defaultValue: undefined});
    },

    states: () => phone.charges.map(({state}) => state),
  };

  const store = playStore({
    system,
    wares: async () => server.world.receipts.products.map(wareOf),
    settings: () => phone.settings,
    charges: {
      read: () => phone.charges,
      write: charges => {
        phone.charges = charges;
      },
    },
    showSheet: () => phone.onSheet(),
    showOwned: () => {},
  });

  // Comes after `store` is defined, because `restart` wraps it; called earlier, it would throw.
  phone.restart();
  // `Object.assign` gives back `phone` itself, so a test that replaces `onSheet` or `settings` on
  // the result changes what the store reads.
  return Object.assign(phone, {store});
};
