import {Subscription} from 'rxjs';
import {startStandIn, until} from '../../../test/standIn';
import {api} from '..';
import {EventsInbox} from './EventsInbox';
import {realtimeEvents} from './realtimeEvents';
import {WsEventType} from './wsEventType';

jest.mock('@/platform/socket', () => {
  const {WebSocket} = jest.requireActual('ws');
  return {
    // Unlike a phone's socket this one wants its failures heard.
    openSocket: (url: string, headers: object) =>
      new WebSocket(url, undefined, {headers}).on('error', () => {}),
  };
});

const standIn = startStandIn();
const inbox = EventsInbox.shared();
let subscription: Subscription;

const heard: unknown[] = [];
realtimeEvents.addListener(WsEventType.CoinsChanged, ({balance}) => heard.push(balance));

const signIn = () => {
  const {id, token} = standIn.server.control.member();
  api.setCredentials(id, token);
  subscription = new Subscription();
  inbox.start(subscription, id);
  return id;
};
const send = (member: string, balance: number) =>
  standIn.server.control.event(member, WsEventType.CoinsChanged, {balance});

const connectionIs = (type: string) => {
  let current: string | undefined;
  subscription.add(inbox.connectionType.subscribe(value => (current = value)));
  return until(() => current === type);
};

beforeEach(() => {
  heard.length = 0;
  standIn.server.log.clear();
});
afterEach(() => subscription.unsubscribe());

test('events keep coming, once each, while the socket is lost and refused', async () => {
  const id = signIn();
  await connectionIs('socket');
  send(id, 1);
  await until(() => heard.length === 1);

  const allow = standIn.server.rule({method: 'SOCKET', path: `/events/${id}`, drop: true});
  await connectionIs('polling');
  send(id, 2);
  await until(() => heard.length === 2);
  send(id, 3);
  allow();
  await connectionIs('socket');
  send(id, 4);
  await until(() => heard.length === 4);
  expect(heard).toEqual([1, 2, 3, 4]);
  const [socket] = standIn.server.log.after().filter(({method}) => method === 'SOCKET');
  expect(socket?.query).toHaveProperty('sync');
  expect(socket?.headers.authorization).toMatch(/^Token token=/);
}, 20_000);

test('nothing of one member reaches the next', async () => {
  const former = signIn();
  await connectionIs('socket');
  subscription.unsubscribe();
  const next = signIn();
  send(former, 1);
  await connectionIs('socket');
  send(former, 2);
  send(next, 3);
  await until(() => heard.length > 0);
  expect(heard).toEqual([3]);
});
