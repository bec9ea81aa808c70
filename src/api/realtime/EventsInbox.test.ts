import {BehaviorSubject, Subscription} from 'rxjs';
import {timeInterval} from '@/core/timeInterval';
import {prepareContext} from '@/stores/rootContext';
import {connection} from '../ApiConnection';
import {EventsInbox} from './EventsInbox';
import {realtimeEvents} from './realtimeEvents';
import {type EventEnvelope, WsEventType} from './wsEventType';

const mockNetwork = new BehaviorSubject('wifi');
jest.mock('@/services/networkConnection/NetworkConnection', () => ({
  NetworkConnection: {shared: () => ({type: mockNetwork})},
  NetworkConnectionType: {None: 'none', Unknown: 'unknown'},
}));

type Socket = {
  url: string;
  onopen: () => void;
  onclose: () => void;
  onmessage: (message: {data: string}) => void;
  close: () => void;
  isClosed: boolean;
};
const mockSockets: Socket[] = [];
jest.mock('@/platform/socket', () => ({
  openSocket: (url: string) => {
    const socket = {url, isClosed: false, close: () => Object.assign(socket, {isClosed: true})};
    mockSockets.push(socket as unknown as Socket);
    return socket;
  },
}));

type Poll = {member: string; sync?: string; answer: (envelopes?: EventEnvelope[]) => Promise<void>};
const mockPolls: Poll[] = [];
jest.mock('../namespaces/product', () => ({
  events: (member: string) => ({
    get: ({sync}: {sync?: string}) =>
      new Promise((resolve, reject) => {
        const answer = async (data?: EventEnvelope[]) => {
          if (data) {
            resolve({data});
          } else {
            reject(new Error('No network'));
          }
          await jest.advanceTimersByTimeAsync(0);
        };
        mockPolls.push({member, sync, answer});
      }),
  }),
}));

prepareContext();
connection.init({
  productName: '',
  appVersion: '',
  currentDevice: '',
  httpEngine: '',
  host: 'https://api.orvel.test',
});

const event = (sync: string): EventEnvelope => ({
  type: WsEventType.CoinsChanged,
  payload: {balance: sync},
  sync,
});
const frame = (envelope: EventEnvelope) => ({data: JSON.stringify(envelope)});
const socket = () => mockSockets.at(-1) as Socket;
const poll = () => mockPolls.at(-1) as Poll;
const wait = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * timeInterval.second);

const heard: unknown[] = [];
realtimeEvents.addListener(WsEventType.CoinsChanged, ({balance}) => heard.push(balance));

const inbox = EventsInbox.shared();
let session = new Subscription();
const signIn = (member: string) => {
  session.unsubscribe();
  session = new Subscription();
  inbox.start(session, member);
};

beforeEach(() => {
  jest.useFakeTimers();
  mockSockets.length = 0;
  mockPolls.length = 0;
  heard.length = 0;
  signIn('9');
});
afterEach(() => {
  session.unsubscribe();
  jest.useRealTimers();
});

test('each event arrives once, whichever road brings it', async () => {
  expect(mockSockets).toHaveLength(0);
  await poll().answer([{type: 'init', sync: 'k0'}, event('k1')]);
  expect(socket().url).toBe('wss://rt0.orvel.test/events/9?sync=k1');
  await wait(2);
  await poll().answer([event('k2')]);

  socket().onopen();
  expect(poll().sync).toBe('k2');
  socket().onmessage(frame(event('k2')));
  socket().onmessage(frame(event('k3')));
  await poll().answer([event('k3'), event('k4')]);
  socket().onmessage(frame(event('k4')));
  socket().onmessage({data: 'no JSON'});
  expect(heard).toEqual(['k1', 'k2', 'k3', 'k4']);

  const polls = mockPolls.length;
  await wait(60);
  expect(mockPolls).toHaveLength(polls);
});

test('a lost socket is replaced by polls until it can be opened again', async () => {
  await poll().answer([event('k1')]);
  socket().onopen();
  await poll().answer([]);
  socket().onmessage(frame(event('k2')));

  socket().onclose();
  expect(poll().sync).toBe('k2');
  for (const pause of [1, 2, 4]) {
    const known = mockSockets.length;
    await wait(pause - 0.1);
    expect(mockSockets).toHaveLength(known);
    await wait(0.1);
    expect(mockSockets).toHaveLength(known + 1);
    socket().onclose();
  }
  await poll().answer();
  await wait(2);
  await poll().answer([event('k3')]);
  expect(heard).toEqual(['k1', 'k2', 'k3']);

  const known = mockSockets.length;
  await wait(60);
  expect(mockSockets).toHaveLength(known + 1);
  expect(socket().url).toContain('?sync=k3');
});

test('a silent server does not keep the socket waiting; another network brings a new one', async () => {
  await wait(2);
  expect(socket().url).toBe('wss://rt0.orvel.test/events/9');
  const former = socket();
  mockNetwork.next('none');
  mockNetwork.next('cellular');
  expect(former.isClosed).toBe(true);
  expect(socket()).not.toBe(former);
});

test('nothing of one member reaches the next', async () => {
  await poll().answer([event('k1')]);
  const former = {socket: socket(), poll: poll()};
  former.socket.onopen();
  const underWay = poll();
  signIn('12');
  expect(former.socket.isClosed).toBe(true);
  former.socket.onmessage(frame(event('k2')));
  await underWay.answer([event('k3')]);
  expect(heard).toEqual(['k1']);
  expect(poll()).toMatchObject({member: '12', sync: undefined});
  // The two streams may name their places alike.
  await poll().answer([event('k1')]);
  expect(heard).toEqual(['k1', 'k1']);
});

test('after "sync.reset" the stream begins anew', async () => {
  await poll().answer([event('k1')]);
  socket().onmessage(frame({type: 'sync.reset', sync: 'k9'}));
  expect(inbox.makeUrl('x', 1)).toBe('wss://rt1.orvel.test/x');
  socket().onmessage(frame({label: WsEventType.CoinsChanged, type: 'other', sync: 'k1'}));
  expect(heard).toEqual(['k1', undefined]);
});

test.each([
  {minutes: 4.9, signals: 0},
  {minutes: 5, signals: 1},
])('$minutes minutes without the channel', async ({minutes, signals}) => {
  const heardOf = jest.fn();
  session.add(inbox.realtimeDataShouldBeInvalidated.subscribe(heardOf));
  inbox.controlConnection(false);
  await wait(minutes * 60);
  inbox.controlConnection(true);
  expect(heardOf).toHaveBeenCalledTimes(signals);
});
