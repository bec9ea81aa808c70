/*
 * Runs the service against a test server and checks when it writes the advertising tag. Each test
 * signs in a member with a value stored on the device and then loads the tag, which the service
 * awaits before it acts.
 */
import {Subscription} from 'rxjs';
import {initializePersistence, initialPersistence} from '@/core/persistence';
import {context} from '@/stores/context';
import {completed, signIn} from '../../../test/member';
import {startStandIn, until} from '../../../test/standIn';
import {UserAdvertisingUpdaterService} from './UserAdvertisingUpdaterService';

const standIn = startStandIn();
const service = UserAdvertisingUpdaterService.shared();
let subscription: Subscription;

beforeAll(() => initializePersistence());
afterEach(() => subscription.unsubscribe());

const enter = async (stored?: string) => {
  // Reset before the service starts, or the tag of the test before could pass for the loaded one.
  context.user.tags.actions.reset();
  initialPersistence.write('advertising', 'advertising-tag', stored);
  const me = standIn.server.control.member();
  signIn(standIn.server, me);
  standIn.server.log.clear();
  subscription = new Subscription();
  service.start(subscription);
  return me;
};

const tag = () => context.user.tags.selectors.advertisingTag;
const requestsForTag = () =>
  standIn.server.log
    .after()
    .filter(({method}) => method === 'PUT')
    .map(({body}) => body);
const load = () => completed(done => context.user.tags.actions.fetchUserAdvertisingTag(done));

test('the campaign that waits on the device becomes the tag of a member without one', async () => {
  await enter('ai.bot.flow');
  await load();
  await until(() => tag() === 'ai.bot.flow');

  // A value that comes from a link replaces an existing tag, while a stored one is used just when
  // there is none.
  service.setAdvertisingValueSaved('white.listing.disabled');
  await until(() => tag() === 'white.listing.disabled');
  expect(requestsForTag()).toEqual([['ai.bot.flow'], ['white.listing.disabled']]);
});

test('a tag that is there stays', async () => {
  await enter('ai.bot.flow');
  // The tag exists before it is loaded, so the service does not find null and leaves the stored
  // value alone.
  await completed(done => context.user.tags.actions.applyAdvertisingTag('summer', done));
  await load();
  expect(tag()).toBe('summer');
});

test('a failed request is repeated', async () => {
  const {id} = await enter('ai.bot.flow');
  const path = `/users/${id}/tags/adv.company`;
  standIn.server.rule({method: 'PUT', path, status: 500, times: 1});
  await load();
  await until(() => tag() === 'ai.bot.flow');
  // The PUT that got the 500 and its repeat.
  expect(requestsForTag()).toHaveLength(2);
});
