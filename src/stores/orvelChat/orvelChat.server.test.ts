import {LoadState} from '@/api/enumerations';
import {completed, signIn} from '../../../test/member';
import {startStandIn, until} from '../../../test/standIn';
import {context} from '../context';

const standIn = startStandIn();
const state = () => context.orvelChat.store.getState();

test("the channel's posts are loaded, voted on and counted as seen", async () => {
  const {control, world} = standIn.server;
  const me = control.member();
  world.channel.welcome(world.member(me.id));
  signIn(standIn.server, me);
  const {actions, selectors} = context.orvelChat;
  await completed(actions.fetchOperatorId);
  expect(selectors.operatorId).toBe(world.channel.operator);

  // The operator's chat names the posts.
  await completed(
    done => context.messages.actions.fetchMessages({userId: world.channel.operator}, done),
    2,
  );
  const chat = context.messages.selectors.getConversation(world.channel.operator);
  const ids = (chat?.messagesIds ?? []).flatMap(
    tag => chat?.messages.get(tag)?.channelMessageId ?? [],
  );
  expect(ids.length).toBeGreaterThan(0);
  await completed(done => actions.fetchMessages({ids}, done), 2);
  expect(state()).toMatchObject({messagesIds: ids, loadState: LoadState.Fulfilled});

  const [messageId = ''] = ids;
  const {likes = 0, dislikes = 0, views = 0} = selectors.getMessageById(messageId) ?? {};
  const vote = (action: 'like' | 'dislike') => actions.updateMessageRating({messageId, action});
  vote('like');
  expect(selectors.getMessageById(messageId)).toMatchObject({likes: likes + 1, userAction: 'like'});
  vote('dislike');
  expect(selectors.getMessageById(messageId)).toMatchObject({likes, dislikes, userAction: null});
  await until(
    () => standIn.server.log.after().filter(({path}) => path.endsWith('/rating')).length === 2,
  );
  await completed(done => actions.updateMessageViews({messageId}, done));
  expect(selectors.getMessageById(messageId)?.views).toBe(views + 1);

  await completed(done => actions.fetchMessages({ids: [], reload: true}, done), 2);
  expect(state().messagesIds).toEqual([]);
  expect(selectors.getMessageById(undefined)).toBeUndefined();
});
