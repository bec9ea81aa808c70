import {ignoreFailure} from '@/core/guard';
import type {StoreSettings} from '@/platform/billing/playedProducts';
import type {SheetAnswer} from '@/platform/billing/playStore';
import type {Rule} from '../../../server/control/Rules';
import {randomFrom} from '../../../server/media/random';
import {startServer} from '../../../server/startServer';
import {payingPhone} from '../../../test/payingPhone';

const STEPS = 120;
const ANSWERS: SheetAnswer[] = ['Buy', 'Buy', 'Buy', 'Cancel', 'Refuse', 'Charge and Fail'];

const EXCHANGES = '/credits/mall/*/exchanges';
const FAULTS: {rule?: Rule; store?: StoreSettings}[] = [
  {},
  {},
  {},
  {rule: {path: EXCHANGES, status: 500}},
  {rule: {path: EXCHANGES, status: 200, body: {ok: false}}},
  // Granted, but the answer is lost.
  {rule: {path: EXCHANGES, breakAfter: 1}},
  {rule: {path: '/credits/mall/*/receipts', drop: true}},
  {rule: {path: '/credits/mall/*/apple/transactions', status: 500}},
  {store: {failing: ['finish']}},
  {store: {failing: ['availablePurchases']}},
];

test.each([
  {system: 'android', seed: 'one'},
  {system: 'android', seed: 'two'},
  {system: 'ios', seed: 'one'},
  {system: 'ios', seed: 'two'},
] as const)(
  'whatever happens on $system (seed $seed), each charge is booked once, for who paid',
  async ({system, seed}) => {
    const server = await startServer();
    const {pick} = randomFrom(seed);
    const members = [1, 2, 3].map(() => server.control.member());
    const phone = payingPhone(server, system);
    const {booked} = server.world.receipts;
    const paid: string[] = [];
    let member = pick(members);
    phone.signIn(member);

    const changeMember = () => {
      member = pick(members);
      phone.signIn(member);
    };

    const withFault = async (work: () => Promise<unknown>) => {
      const {rule, store = {}} = pick(FAULTS);
      const allow = rule && server.rule(rule);
      phone.settings = store;
      await work();
      phone.settings = {};
      allow?.();
    };

    const press = async () => {
      const payer = member.id;
      const invoice = await phone.invoiceOf(pick(server.world.receipts.products).sku);
      const answer = pick(ANSWERS);
      const meanwhile = pick([undefined, undefined, undefined, changeMember, phone.restart]);
      const isDuringExchange = pick([true, false]);
      const charges = phone.charges.length;
      const interrupted = new Promise<undefined>(resolve => {
        const interrupt = () => {
          meanwhile?.();
          return meanwhile && resolve(undefined);
        };
        phone.onSheet = async () => {
          if (isDuringExchange) {
            setImmediate(interrupt);
          } else {
            interrupt();
          }
          return answer;
        };
      });
      await withFault(async () => {
        const result = await Promise.race([phone.pay(invoice, 'manual'), interrupted]);
        // The store goes on by itself when nobody waits any more.
        await new Promise(setImmediate);
        const promised = result?.success ? [{member: payer, sku: invoice.sku}] : [];
        expect(booked).toEqual(expect.arrayContaining(promised));
      });
      paid.push(...phone.charges.slice(charges).map(({sku}) => `${payer} ${sku}`));
    };

    const restore = () => withFault(() => phone.restore().catch(ignoreFailure));

    try {
      for (let step = 0; step < STEPS; step += 1) {
        await pick([
          press,
          press,
          press,
          press,
          restore,
          changeMember,
          changeMember,
          phone.restart,
        ])();
      }
      for (const each of members) {
        phone.signIn(each);
        await phone.restore();
      }

      expect(paid.length).toBeGreaterThan(6);
      expect(booked.map(it => `${it.member} ${it.sku}`).sort()).toEqual(paid.sort());
      expect(phone.states()).not.toContain('unfinished');
    } finally {
      await server.close();
    }
  },
  120_000,
);
