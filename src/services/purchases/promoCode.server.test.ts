import {Subscription} from 'rxjs';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {Persistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {context} from '@/stores/context';
import {signIn} from '../../../test/member';
import {startStandIn, until} from '../../../test/standIn';
import {UserPromoCodeApplyerService} from './UserPromoCodeApplyerService';

jest.mock('@/components/alerts', () => ({showSomethingWentWrongAlert: jest.fn()}));

const standIn = startStandIn();
const stored = Persistence.shared(PersistenceScopes.PromoCodes);
const storedCode = () => stored.loadAsync(PersistenceKeys.PromoCode);

/** The service as it runs from one start to the next. */
const run = async (isOver: () => unknown) => {
  const subscription = new Subscription();
  UserPromoCodeApplyerService.shared().start(subscription);
  await until(isOver);
  subscription.unsubscribe();
};

test('a promo code is kept until the server has decided on it', async () => {
  signIn(standIn.server, standIn.server.control.member());
  const allow = standIn.server.rule({path: '/benefits/*/promocode', status: 500});
  await stored.storeAsync(PersistenceKeys.PromoCode, 'SUB1MON');
  await run(() => jest.mocked(showSomethingWentWrongAlert).mock.calls.length);
  expect(await storedCode()).toBe('SUB1MON');

  allow();
  await run(async () => !(await storedCode()));
  expect(context.benefits.selectors.promoCodeData.subTtlDays).toBe(30);

  await stored.storeAsync(PersistenceKeys.PromoCode, 'UNKNOWN');
  await run(async () => !(await storedCode()));
  standIn.server.rule({path: '/benefits/*/promocode', status: 400, times: 1});
  await stored.storeAsync(PersistenceKeys.PromoCode, 'SUB1MON');
  await run(async () => !(await storedCode()));
  expect(showSomethingWentWrongAlert).toHaveBeenCalledTimes(1);
});
