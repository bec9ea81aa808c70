/*
 * Times ten batches of a thousand messages, from the socket's frame to the stores, so that growth
 * with the length of the chat shows. A plain object takes the place of the platform's socket; the
 * test calls the handlers that were set on it. Frames can be delivered only after the inbox has
 * started, a socket has been opened and onopen has run.
 */
import {writeSync} from 'node:fs';
import {Subscription} from 'rxjs';
import {api} from '@/api';
import {EventsInbox} from '@/api/realtime/EventsInbox';
import {WsEventType} from '@/api/realtime/wsEventType';
import {context} from '@/stores/context';
import {prepareContext} from '@/stores/rootContext';

/** Milliseconds for each thousand messages, from the socket's frame to the stores. */
export type ChannelFigures = {thousands: number[]};

const FIGURES = 3;
const ID = '12';
const SENDER = '9';

type Socket = {onopen: () => void; onmessage: (frame: {data: string}) => void};
/**
 * Jest lifts jest.mock above the declarations and lets its factory use outer variables only if
 * their names begin with "mock".
 */
const mockSockets: Socket[] = [];
jest.mock('@/platform/socket', () => ({
  openSocket: () => {
    const socket = {close: () => {}} as unknown as Socket;
    mockSockets.push(socket);
    return socket;
  },
}));

const frame = (n: number) => ({
  data: JSON.stringify({
    type: WsEventType.Message,
    sync: `k${n}`,
    payload: {
      id: n,
      tag: `${SENDER}_${n}`,
      sender: SENDER,
      recipient: ID,
      read: false,
      status: 1,
      timestamp: 1_700_000_000 + n,
      text: 'Hello',
      meta: {},
    },
  }),
});

test('messages through the channel', async () => {
  prepareContext();
  const device = {productName: '', appVersion: '', currentDevice: '', httpEngine: ''};
  // Nobody answers there: the socket brings everything.
  api.init({...device, host: 'http://127.0.0.1:9'});
  context.identity.actions.actualize({id: ID, token: 'bench'});
  const chat = context.messages.selectors.getConversation$(SENDER).subscribe();
  const subscription = new Subscription();
  EventsInbox.shared().start(subscription, ID);
  while (!mockSockets[0]) {
    await new Promise(resolve => setTimeout(resolve, 10));
  }
  const [socket] = mockSockets;
  socket.onopen();

  const thousands = Array.from({length: 10}, (_, thousand) => {
    // Frames are built before the clock starts. Numbers run on across batches: the third holds
    // 2001 to 3000.
    const frames = Array.from({length: 1000}, (_frame, n) => frame(thousand * 1000 + n + 1));
    const start = performance.now();
    frames.forEach(message => socket.onmessage(message));
    return performance.now() - start;
  });
  // Lost messages would make the channel look fast, so the count is checked before the figures are
  // written.
  expect(context.messages.selectors.getConversation(SENDER)?.messagesIds).toHaveLength(10_000);
  subscription.unsubscribe();
  chat.unsubscribe();
  const figures: ChannelFigures = {thousands};
  writeSync(FIGURES, JSON.stringify(figures));
});
