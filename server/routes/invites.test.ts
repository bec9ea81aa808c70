/*
 * Follows invitation codes from creation to use, withdrawal and undoing, for partners and for
 * students. `start` prepares a fresh code of Anna's with helpers around it, and the tests then
 * check answers, events and the members' own data on both sides.
 */
import {WsEventType} from '@/api/realtime/wsEventType';
import {type StandIn, startServer} from '../startServer';
import {signIn} from '../testClient';

let standIn: StandIn;
beforeAll(async () => {
  standIn = await startServer();
});
beforeEach(() => standIn.reset());
afterAll(() => standIn.close());

const start = async (type: 'partner' | 'students') => {
  const [anna, ben] = [await signIn(standIn, 'anna'), await signIn(standIn, 'ben')];
  const {code} = await anna.get(`/benefits/:me/invites/code/${type}`);
  const invitesOfAnna = async () => (await anna.get(`/benefits/:me/invites?types=${type}`)).invites;
  // Returns the status alone and accepts as Ben unless another client is given.
  const accept = async (who = ben) =>
    (await who.call('PUT', '/benefits/:me/invites', {code, type})).status;
  return {anna, ben, code, accept, invitesOfAnna};
};

test('a partner code links two members until one of them undoes it', async () => {
  const {anna, ben, code, accept, invitesOfAnna} = await start('partner');
  const availability = `/benefits/:me/invites/9/${code}/partner/availability`;
  // A code that nobody has used is listed without a `userId`.
  expect(await invitesOfAnna()).toEqual([{code}]);
  expect([await ben.get(availability), await anna.get(availability)]).toEqual([
    {isAvailable: true},
    {isAvailable: false},
  ]);

  // The calls run one after another: Anna may not use her own code, Ben may, and his second try
  // meets a code that is already used.
  expect([await accept(anna), await accept(), await accept()]).toEqual([409, 200, 409]);
  expect(await ben.get(availability)).toEqual({isAvailable: false});
  expect(await invitesOfAnna()).toMatchObject([{code, userId: '12'}]);
  expect((await anna.get('/users/12')).partners).toMatchObject([{userId: '9'}]);
  for (const member of [anna, ben]) {
    expect(await member.heard(WsEventType.PartnerInviteCodeApplied)).toEqual([
      {'user-id': '12', 'holder-id': '9'},
    ]);
  }

  const cleo = await signIn(standIn, 'cleo');
  // Cleo is no part of this link and gets a 404. Ben can undo it although the code was Anna's.
  expect((await cleo.call('DELETE', `/benefits/9/invites/:me/${code}/partner`)).status).toBe(404);
  expect((await ben.call('DELETE', `/benefits/9/invites/:me/${code}/partner`)).status).toBe(200);
  expect(await invitesOfAnna()).toEqual([]);
  // A partnership is stored with both members, so both sets have to be empty again.
  expect([anna.member.partners.size, ben.member.partners.size]).toEqual([0, 0]);
  expect(await anna.heard(WsEventType.PartnerInviteCodeRemoved)).toHaveLength(1);
});

test('a code can be withdrawn only while nobody has used it', async () => {
  const {anna, accept, code, invitesOfAnna} = await start('students');
  await accept();
  const withdraw = (which: string) =>
    anna.call('DELETE', `/benefits/:me/invites/code/${which}/students`);
  expect((await withdraw(code)).status).toBe(409);

  // Since the first code is used, asking again yields another one, which can still be withdrawn.
  const {code: unused} = await anna.get('/benefits/:me/invites/code/students');
  expect((await withdraw(unused)).status).toBe(200);
  // The withdrawn code is gone from the list, while the used one stays with the member who
  // accepted it.
  expect(await invitesOfAnna()).toEqual([{code, userId: '12', isVerifiedByModerator: true}]);
  expect(await anna.heard(WsEventType.StudentInviteCodeApplied)).toHaveLength(1);
});
