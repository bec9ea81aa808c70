import {Subscription} from 'rxjs';
import {Redevu, RedevuEvents} from '@/analytics';
import {ApiMessageDeliveryStatus, type CardGameAction} from '@/api/enumerations';
import {initializePersistence} from '@/core/persistence';
import {context} from '@/stores/context';
import {messageAt} from '@/stores/messages/conversation';
import type {StandIn} from '../../../server/startServer';
import {signIn} from '../../../test/member';
import {startStandIn, until} from '../../../test/standIn';
import {CardGameStateChangeListener} from './CardGameStateChangeListener';
import {cardGameState, NO_GAME} from './cardGameState';
import {cardGameTracker} from './cardGameTracker';
import {actionOf, isMessageAnswerToCardQuestion, showMyTurnCardFromBottom} from './gameRules';
import {acceptCardGame, continueCardGame, skipCardGameQuestion, startCardGame} from './moves';
import {openGame} from './openGame';

const standIn = startStandIn();
const STATUS = '/dialogs/messages/*/game/status';
const tracked = jest.spyOn(Redevu, 'trackEvent').mockImplementation();

let me: string;
let ben: string;
let session: Subscription;
let stay: Subscription;

beforeAll(() => initializePersistence());
beforeEach(() => {
  const {server} = standIn;
  server.log.clear();
  me = signIn(server, server.control.member({gender: 'fem', balance: 100_000}));
  ben = server.control.member({gender: 'mal', balance: 100_000}).id;
  context.messages.actions.reset();
  tracked.mockClear();
  session = new Subscription();
  CardGameStateChangeListener.shared().start(session);
});
afterEach(() => {
  stay.unsubscribe();
  session.unsubscribe();
});

const rule: StandIn['rule'] = given => {
  const undo = standIn.server.rule(given);
  session.add(undo);
  return undo;
};
const game = () => cardGameState.store.getState();
const chat = () => context.messages.selectors.getConversation(ben);
const newest = () => {
  const now = chat();
  return now && messageAt(now, 0);
};
const events = () => tracked.mock.calls.filter(([name]) => name.includes('Chat_Game'));

const openWithBen = async () => {
  stay = openGame(ben);
  await until(() => chat()?.cardGameState);
};

/** Moves in turn, the member's own in capitals; "text" is an ordinary message. */
const play = async (moves: string) => {
  for (const word of moves.split(' ')) {
    const action = word.toLowerCase().replace('accept', 'acceptGame');
    const [member, to] = word === word.toUpperCase() ? [me, ben] : [ben, me];
    const count = chat()?.messagesIds.length ?? 0;
    const meta = action === 'text' ? {} : {game: {action: action as CardGameAction}};
    standIn.server.control.act({member, does: 'write', to, text: 'Words', meta});
    await until(() => (chat()?.messagesIds.length ?? 0) > count);
  }
};

/** What the game offers the member. */
const offers = () =>
  [
    game().isStartAvailable && 'invite',
    showMyTurnCardFromBottom(game()) && 'draw',
    isMessageAnswerToCardQuestion(game(), me) && 'answer',
  ].filter(Boolean);

test.each([
  {moves: 'START', status: 'start', turn: 'his', offered: []},
  {moves: 'start', status: 'start', turn: 'mine', offered: []},
  {moves: 'START accept', status: 'start', turn: 'his', offered: []},
  {moves: 'start ACCEPT text', status: 'start', turn: 'mine', offered: ['answer']},
  {moves: 'start ACCEPT ANSWER', status: 'active', turn: 'his', offered: []},
  {moves: 'START accept answer text', status: 'active', turn: 'mine', offered: ['draw']},
  {moves: 'START accept skip', status: 'active', turn: 'mine', offered: ['draw']},
  {moves: 'START accept skip SEND', status: 'active', turn: 'mine', offered: ['answer']},
  {moves: 'start ACCEPT SKIP send', status: 'active', turn: 'his', offered: []},
  {moves: 'START end', status: 'stopped', turn: 'none', offered: []},
  {moves: 'start END', status: 'stopped', turn: 'none', offered: ['invite']},
  // A sheet may be open, or an answer or card on its way, when the other member stops the game.
  {moves: 'START accept answer end SKIP', status: 'stopped', turn: 'none', offered: []},
  {moves: 'start ACCEPT END answer', status: 'stopped', turn: 'none', offered: ['invite']},
  {moves: 'START accept answer end SEND ANSWER', status: 'stopped', turn: 'none', offered: []},
  {moves: 'START accept SKIP END send', status: 'stopped', turn: 'none', offered: ['invite']},
])('after "$moves" the turn is $turn, with $offered', async ({moves, status, turn, offered}) => {
  await openWithBen();
  await play(moves);
  expect(game()).toMatchObject({status, answeringUserId: {mine: me, his: ben}[turn] ?? null});
  expect(offers()).toEqual(offered);
});

test('the invitation is offered once both have written', async () => {
  await openWithBen();
  await play('TEXT TEXT');
  expect(offers()).toEqual([]);
  await play('text text TEXT');
  await until(() => game().isStartAvailable);
  expect(standIn.server.log.after().filter(({path}) => path.endsWith('/game/status'))).toHaveLength(
    2,
  );
});

test('a hidden game stays hidden until the member draws', async () => {
  rule({path: STATUS, status: 200, body: {status: 'hidden'}});
  await openWithBen();
  await play('answer');
  expect(offers()).toEqual([]);
  await new Promise<void>(done => skipCardGameQuestion(ben, done));
  expect(game().status).toBe('hidden');
  await new Promise<void>(done => continueCardGame(ben, done));
  expect([game().status, offers()]).toEqual(['active', ['answer']]);
});

test('an older word of the server does not undo a move', async () => {
  const body = {status: 'active', answeringUserId: me};
  rule({path: STATUS, status: 200, body, delayMs: 500, times: 1});
  stay = openGame(ben);
  await until(() => standIn.server.log.after().some(({path}) => path.endsWith('/game/status')));
  await play('START accept answer SEND ANSWER');
  await until(() => chat()?.cardGameState);
  await new Promise(resolve => setTimeout(resolve, 600));
  expect(game()).toMatchObject({status: 'active', answeringUserId: ben});
  expect(offers()).toEqual([]);
});

test('a game that was stopped stays so when its chat is opened again', async () => {
  await openWithBen();
  await play('START accept answer END answer');
  stay.unsubscribe();
  await openWithBen();
  await new Promise(resolve => setTimeout(resolve, 100));
  expect([game().status, offers()]).toEqual(['stopped', ['invite']]);
});

test('of two moves that cross the one that the server took last counts for both', async () => {
  await openWithBen();
  await play('START start');
  rule({method: 'POST', path: '/dialogs/messages/*', delayMs: 300, times: 1});
  acceptCardGame(ben);
  await until(() => actionOf(game().lastCardGameMessage) === 'acceptGame');
  await play('accept');
  expect(offers()).toEqual([]);
  await until(() => standIn.server.world.dialogs.gameStatus(me, ben).answeringUserId === me);
  await until(() => game().answeringUserId === me);
  expect(offers()).toEqual(['answer']);
});

test('an answer stays below what the member has written after it', async () => {
  await openWithBen();
  await play('start ACCEPT');
  rule({method: 'POST', path: '/dialogs/messages/*', delayMs: 300, times: 2});
  for (const [content, meta] of [['Paris', {game: {action: 'answer'}}], ['And you?']] as const) {
    context.messages.actions.sendMessage({userId: ben, message: {type: 'text', content, meta}});
    await until(() => newest()?.content === content);
  }
  await until(() => newest()?.status === ApiMessageDeliveryStatus.Delivered);
  expect(newest()?.content).toBe('And you?');
});

test.each([
  {
    lost: 'the first invitation',
    before: 'text TEXT',
    move: startCardGame,
    offered: 'invite',
    count: 2,
  },
  {
    lost: 'an invitation after his end',
    before: 'text TEXT end',
    move: startCardGame,
    offered: 'invite',
    count: 2,
  },
  {
    lost: 'a drawn card',
    before: 'START accept answer',
    move: continueCardGame,
    offered: 'draw',
    count: 1,
  },
])('$lost can be made again when it is lost', async ({before, move, offered, count}) => {
  rule({path: STATUS, status: 200, body: {isStartAvailable: true}});
  await openWithBen();
  await play(before);
  expect(offers()).toEqual([offered]);

  rule({method: 'POST', path: '/dialogs/messages/*', status: 500});
  const onDone = jest.fn();
  move(ben, onDone);
  move(ben, onDone);
  await until(() => context.messages.selectors.error);
  expect(offers()).toEqual([offered]);
  expect(onDone).toHaveBeenCalledTimes(1);
  expect(events()).toHaveLength(count);
});

test('nothing of a chat that was left reaches the next one', async () => {
  await openWithBen();
  await play('START accept answer');
  stay.unsubscribe();
  await play('send');
  expect(game()).toEqual(NO_GAME);

  standIn.server.log.clear();
  rule({path: STATUS, status: 500});
  rule({
    path: STATUS,
    status: 200,
    body: {status: 'hidden'},
    delayMs: 200,
    times: 1,
  });
  stay = openGame(ben);
  await until(() => standIn.server.log.after().length > 0);
  cardGameTracker.setCardText('For Ben');
  continueCardGame(ben);
  stay.unsubscribe();
  stay = openGame('261');
  await until(() => chat()?.cardGameState?.status === 'hidden');
  expect(game()).toEqual({...NO_GAME, chatUserId: '261'});
  expect(events()).toEqual([
    [RedevuEvents.CardGameQuestionSent, {chat_id: null, recipient_id: null}],
  ]);
});

test('invitations that show within a second count as one view', async () => {
  await openWithBen();
  const clock = jest.spyOn(Date, 'now');
  const later = new Date().getTime() + 5000;
  for (const time of [later, later + 1000, later + 1001]) {
    clock.mockReturnValue(time);
    cardGameTracker.trackInviteViewed(ben);
  }
  clock.mockRestore();
  const viewed = [RedevuEvents.CardGameInviteViewed, {chat_id: `${me}:${ben}`, recipient_id: me}];
  expect(events()).toEqual([viewed, viewed]);
});
