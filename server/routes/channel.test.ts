/*
 * Follows the official channel from its chat to its posts and votes, against one server that is
 * started for the whole test. The messages in the chat with the operator carry the ids of the
 * posts, and these ids lead to the list and to the rating.
 */
import {type StandIn, startServer} from '../startServer';
import {signIn} from '../testClient';

let standIn: StandIn;
beforeAll(async () => {
  standIn = await startServer();
});
afterAll(() => standIn.close());

test('the channel’s messages point to its posts, which take one vote of each member', async () => {
  const anna = await signIn(standIn, 'anna');
  const {channelOperatorId} = await anna.get('/channel/config/orvel');
  const messages = await anna.get(`/dialogs/messages/${channelOperatorId}:9`);
  const ids: string[] = messages.map(
    ({meta}: {meta: Record<string, string>}) => meta['channel-message-id'],
  );
  const list = async (wanted: string[]) =>
    (await anna.get(`/dialogs/messages/:me/orvel/channel/list?ids=${wanted.join('&ids=')}`))
      .messages;
  // The unknown id is left out without an error, and the others keep the order in which they were
  // asked for.
  expect((await list([...ids, 'gone'])).map(({id}: {id: string}) => id)).toEqual(ids);

  const id = ids.at(-1) as string;
  const rate = (action: string) =>
    anna.call('PUT', `/dialogs/messages/:me/orvel/channel/${id}/rating`, {action});
  const [before] = await list([id]);
  await rate('like');
  expect(await list([id])).toMatchObject([{likes: before.likes + 1, userAction: 'like'}]);
  // After a like, a dislike only takes the like back: the likes return to their first count, the
  // dislikes do not rise, and no vote remains.
  await rate('dislike');
  expect(await list([id])).toMatchObject([
    {likes: before.likes, dislikes: before.dislikes, userAction: null},
  ]);
  expect((await rate('love')).body.src).toBe('action');
});
