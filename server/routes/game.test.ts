/*
 * Plays one whole card game between two members and compares the status after each move. The moves
 * are ordinary messages with a `meta.game`, sent to the route for dialogs.
 */
import {type StandIn, startServer} from '../startServer';
import {signIn} from '../testClient';

let standIn: StandIn;
beforeAll(async () => {
  standIn = await startServer();
});
afterAll(() => standIn.close());

test('the card game tells both whose turn it is', async () => {
  const [anna, ben] = [await signIn(standIn, 'anna'), await signIn(standIn, 'ben')];
  const status = () => ben.get('/dialogs/messages/9:12/game/status');
  expect(await status()).toEqual({isStartAvailable: true});

  // Accepting leaves the turn with Anna; it passes to Ben only when she answers, and back to her
  // when he skips.
  const moves = [
    [ben, 'start', {status: 'start', answeringUserId: '9'}],
    [anna, 'acceptGame', {status: 'start', answeringUserId: '9'}],
    [anna, 'answer', {status: 'active', answeringUserId: '12'}],
    [ben, 'send', {status: 'active', answeringUserId: '12'}],
    [ben, 'skip', {status: 'active', answeringUserId: '9'}],
    [anna, 'end', {status: 'stopped', isStartAvailable: false}],
  ] as const;
  for (const [index, [player, action, expected]] of moves.entries()) {
    const body = {
      tag: `${player.id}_${index}`,
      text: action === 'answer' ? 'Dogs' : '',
      meta: {game: {action}},
    };
    await player.call('POST', '/dialogs/messages/9:12', body);
    expect(await status()).toEqual(expected);
  }
  // Ben was just told that he cannot start again, while Anna, who ended the game, can.
  expect(await anna.get('/dialogs/messages/9:12/game/status')).toMatchObject({
    isStartAvailable: true,
  });

  const page = await anna.get('/dialogs/messages/9:12?select=6');
  const cards = page.flatMap(({meta}: {meta: {game?: {text?: string}}}) => meta.game?.text ?? []);
  // Six moves give six messages, but only two different cards may appear among them.
  expect(new Set(cards).size).toBe(2);
});
