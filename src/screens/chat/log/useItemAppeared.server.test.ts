/*
 * Shows channel posts to the viewability handler and reads from the server's log which views were
 * counted. The operator's id and the conversation have to be fetched first, as the handler finds a
 * post's `channelMessageId` through them.
 */
import {renderHook} from '@testing-library/react-native';
import {finished} from '@/core/flux';
import {initializePersistence} from '@/core/persistence';
import {context} from '@/stores/context';
import {signIn} from '../../../../test/member';
import {startStandIn, until} from '../../../../test/standIn';
import {useItemAppeared} from './useItemAppeared';

const standIn = startStandIn();
beforeAll(() => initializePersistence());

test('of the posts that appear together the first is counted, and each only once', async () => {
  const {control, log, world} = standIn.server;
  const reader = control.member();
  world.channel.welcome(world.member(reader.id));
  signIn(standIn.server, reader);
  await finished(done => context.orvelChat.actions.fetchOperatorId(done));
  const userId = world.channel.operator;
  await finished(done => context.messages.actions.fetchMessages({userId}, done));
  const tags = context.messages.selectors.getConversation(userId)?.messagesIds ?? [];
  const post = (id: number, isViewable = true) => ({item: tags.at(-id) ?? '', isViewable});
  log.clear();

  const openChannel = async () => (await renderHook(useItemAppeared)).result.current;
  // Post 5 is not viewable, so 4 is counted, and 3, which appears with it, is not.
  (await openChannel())({changed: [post(5, false), post(4), post(3)]});
  const onChange = await openChannel();
  // Post 4 is still known after the second opening, because the set belongs to the module and not
  // to the hook. The change ends there: 2 is not counted in its stead.
  onChange({changed: [post(4), post(2)]});
  onChange({changed: [post(1)]});

  const viewed = () => log.after().map(({path}) => path.match(/\d+/g)?.at(-1));
  await until(() => viewed().includes('1') && viewed().includes('4'));
  expect(viewed()).toHaveLength(2);
});
