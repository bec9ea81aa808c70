import {finished} from '@/core/flux';
import {initializePersistence} from '@/core/persistence';
import {claimFreeWeek} from '@/screens/settings/deletion/claimFreeWeek';
import {hideAccount} from '@/screens/settings/hiding/accountHiding';
import {PartnerInviteLinkChecker} from '@/services/partners/PartnerInviteLinkChecker';
import {acceptInvitation} from '@/services/partners/partnerInvitation';
import {buyWithVoziz} from '@/services/purchases/buyWithVoziz';
import {context} from '@/stores/context';
import {signIn} from '../../test/member';
import {startStandIn} from '../../test/standIn';

jest.mock('@/components/alerts');

const standIn = startStandIn();
beforeAll(() => initializePersistence());

const BUY = {method: 'POST', path: '/benefits/*/packages/purchase'};

/** A member with 500 Voziz, whom another one has invited to be the partner. */
const enter = async () => {
  const {server} = standIn;
  const {benefits, shop, user} = context;
  const inviter = signIn(server, server.control.member());
  await finished(done => benefits.actions.getPartnerInviteCode(done));
  const code = benefits.selectors.lastPartnerInviteCode ?? '';
  const id = signIn(server, server.control.member({balance: 500}));
  await finished(done => shop.actions.fetchVozizBalance(done));
  await finished(done => benefits.actions.fetchBenefits(done));
  await finished(done => user.profile.actions.get(done));
  await PartnerInviteLinkChecker.shared().write({code, userId: inviter});
  server.log.clear();
  return server.world.member(id);
};

test.each([
  {what: 'a package', request: BUY, press: () => buyWithVoziz('like-orvel')},
  {
    what: 'a week of premium',
    request: {method: 'PUT', path: '/benefits/codes/*'},
    press: claimFreeWeek,
  },
  {what: 'hiding', request: {method: 'PUT', path: '/users/*/tags/hidden'}, press: hideAccount},
  {
    what: 'a partnership',
    request: {method: 'PUT', path: '/benefits/*/invites'},
    press: acceptInvitation,
  },
])('$what is done when only its answer is lost, and else has failed', async ({request, press}) => {
  const {server} = standIn;
  const sent = () => server.log.after().filter(({method}) => method === request.method);
  await enter();
  server.rule({...request, drop: true, times: 1});
  await expect(press()).rejects.toBeDefined();

  server.log.clear();
  server.rule({...request, breakAfter: 1, times: 1});
  await press();
  expect(sent()[0]?.path).toMatch(request.path.split('*').at(-1) ?? '');
});

test('a refusal stays one when the phone had taken the member for richer', async () => {
  const me = await enter();
  me.balance = 20;
  await expect(buyWithVoziz('like-orvel')).rejects.toBeDefined();
});

test('a package whose answer is lost is paid once, however late the balance tells', async () => {
  const me = await enter();
  // The server sells it, and a gateway gives up on the answer.
  standIn.server.rule({...BUY, status: 504, times: 1});
  standIn.server.rule({path: '/credits/accounts/*/balance', delayMs: 3500, times: 1});
  const buying = buyWithVoziz('like-orvel');
  me.balance = 450;
  await buying;
  expect(context.shop.selectors.vozizBalance).toBe(450);
});
