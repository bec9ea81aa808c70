/*
 * Runs `removePartners` against a simulated server and the app's own stores. A failing removal
 * must alert once and leave the list intact for another try, while a code that the server has
 * already dropped must go quietly.
 */
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {finished} from '@/core/flux';
import {context} from '@/stores/context';
import {signIn, signOut} from '../../../test/member';
import {startStandIn, until} from '../../../test/standIn';
import {pendingCodes, removePartners} from './removePartners';

jest.mock('@/components/alerts');

const standIn = startStandIn();
const listed = () => context.benefits.selectors.partnerInviteCodes;

/** A member with one partner and one open invitation. */
const paired = async () => {
  const {control, world} = standIn.server;
  const me = world.member(signIn(standIn.server, control.member()));
  const partner = world.member(control.member().id);
  // The partner uses up this first code; the second stays open, so the fetched list has two
  // entries.
  world.invites.accept(partner, world.invites.create(me, 'partner'), 'partner');
  const code = world.invites.create(me, 'partner');
  await finished(context.benefits.actions.getPartnerInviteCodes);
  return {me, code, everything: {userIds: [partner.id], codes: pendingCodes()}};
};

afterEach(() => {
  signOut();
  jest.clearAllMocks();
});

test('a removal that fails says so once, and can be tried again', async () => {
  const {me, everything} = await paired();
  // Makes deletions under this path fail with 500 until `mend` is called.
  const mend = standIn.server.rule({method: 'DELETE', path: '/benefits/**', status: 500});
  await removePartners(everything);
  expect(showSomethingWentWrongAlert).toHaveBeenCalledTimes(1);
  expect(listed()).toHaveLength(2);

  mend();
  await removePartners(everything);
  // Still one: the count runs on from the failed attempt, so the second added no alert.
  expect(showSomethingWentWrongAlert).toHaveBeenCalledTimes(1);
  expect([listed(), me.partners.size]).toEqual([[], 0]);
});

test('what the server has removed already leaves the list without an alert', async () => {
  const {me, code} = await paired();
  // Withdrawn on the server only, so the store still lists the code.
  standIn.server.world.invites.withdraw(me, code, 'partner');
  await removePartners({codes: [code]});
  await until(() => listed().length === 1);
  expect(showSomethingWentWrongAlert).not.toHaveBeenCalled();
});
