import {Subscription} from 'rxjs';
import {finished} from '@/core/flux';
import {initializePersistence} from '@/core/persistence';
import {NavigationService} from '@/navigation/NavigationService';
import {context} from '@/stores/context';
import {signIn} from '../../../test/member';
import {startStandIn, until} from '../../../test/standIn';
import {RefusedLikeService} from './RefusedLikeService';
import {likesUnderWay, sendLike} from './sendLike';

const standIn = startStandIn();
const navigate = jest.spyOn(NavigationService, 'navigate').mockImplementation();
const subscription = new Subscription();

beforeAll(async () => {
  await initializePersistence();
  RefusedLikeService.start(subscription);
});
afterAll(() => subscription.unsubscribe());

const enter = async (balance: number) => {
  const id = signIn(standIn.server, standIn.server.control.member({balance}));
  context.myLikes.actions.reset();
  await finished(done => context.shop.actions.fetchVozizBalance(done));
  await finished(done => context.benefits.actions.fetchBenefits(done));
  navigate.mockClear();
  standIn.server.log.clear();
  return id;
};

const refusedLike = async (userId: string, reason: string) => {
  standIn.server.rule({
    method: 'POST',
    path: '/users/targeted/**',
    status: 402,
    body: {reason},
    times: 1,
  });
  const listener = {onLiked: jest.fn(), onFailed: jest.fn()};
  sendLike(userId, listener);
  await until(() => navigate.mock.calls.length + listener.onFailed.mock.calls.length);
  return listener;
};

const acceptOffer = () =>
  (navigate.mock.calls.flat()[1] as unknown as {onSuccess: () => void}).onSuccess();
const purchases = () => standIn.server.log.after().filter(({path}) => path.endsWith('/purchase'));

test.each([
  {balance: 500, offer: 'AddLikesModal', bought: []},
  {balance: 0, offer: 'LikesRenewModal', bought: [{body: {id: 'like-orvel', count: 1}}]},
])(
  'with $balance Voziz $offer leads to the like that was meant',
  async ({balance, offer, bought}) => {
    const id = await enter(balance);
    const refused = await refusedLike('261', 'likesPerDay');
    const onOtherLiked = jest.fn();
    sendLike('262', {onLiked: onOtherLiked});
    await until(() => onOtherLiked.mock.calls.length);

    standIn.server.control.change(id, {balance: 500});
    acceptOffer();
    await until(() => refused.onLiked.mock.calls.length);
    expect(navigate.mock.calls.map(([route]) => route)).toEqual([offer]);
    expect(purchases()).toMatchObject(bought);
    expect(context.myLikes.selectors.myLikesIds).toEqual(['261', '262']);
    expect(onOtherLiked).toHaveBeenCalledTimes(1);
  },
);

test('before the balance is known, nobody is taken for somebody who has to pay', async () => {
  await enter(500);
  context.shop.actions.reset();
  await refusedLike('261', 'likesPerDay');
  expect(navigate).toHaveBeenCalledWith('AddLikesModal', expect.anything());
});

test('likes that are refused together are repeated together', async () => {
  await enter(500);
  const first = await refusedLike('261', 'likesPerDay');
  NavigationService.onNavigationStateChange({type: 'stack', routes: [{name: 'AddLikesModal'}]});
  const second = await refusedLike('262', 'likesPerDay');
  await until(() => !context.myLikes.selectors.errorReason && !likesUnderWay.ids.length);
  acceptOffer();
  await until(() => first.onLiked.mock.calls.length && second.onLiked.mock.calls.length);
  expect(navigate).toHaveBeenCalledTimes(1);
  NavigationService.onNavigationStateChange(undefined);
});

test('a like that cannot be paid is not sent again', async () => {
  await enter(0);
  const {onFailed} = await refusedLike('261', 'likesPerDay');
  acceptOffer();
  await until(() => onFailed.mock.calls.length);
  expect(context.myLikes.selectors.myLikesIds).toEqual([]);
});

test('a reason that no offer answers counts as a failure', async () => {
  await enter(0);
  await refusedLike('261', 'somethingNew');
  expect(navigate).not.toHaveBeenCalled();
});

test('the offer for a popular member names that member and keeps a spicy photo blurred', async () => {
  await enter(0);
  await finished(done => context.users.actions.fetchUser('266', done));
  const {users, userMediaSources} = context.users.store.getState();
  await refusedLike('266', 'popularUser');
  expect(navigate).toHaveBeenCalledWith('ConnectWithPopularUsersModal', {
    name: users['266']?.name,
    genderIdentity: 'man',
    thumbnail: userMediaSources['266']?.thumbnailMedia?.sourceBlurred,
  });
});
