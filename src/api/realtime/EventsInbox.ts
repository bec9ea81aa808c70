import {
  BehaviorSubject,
  distinctUntilChanged,
  filter,
  Observable,
  ReplaySubject,
  Subject,
  type Subscription,
  skip,
} from 'rxjs';
import {buildSettings} from '@/core/config/buildSettings';
import {safetyJsonParse} from '@/core/persistence/safetyJsonParse';
import {singleton} from '@/core/singleton';
import {timeInterval} from '@/core/timeInterval';
import {
  NetworkConnection,
  NetworkConnectionType,
} from '@/services/networkConnection/NetworkConnection';
import {context} from '@/stores/context';
import {connection as api} from '../ApiConnection';
import {EventsPoller} from './EventsPoller';
import {RecentSyncs} from './RecentSyncs';
import {ReconnectableWebSocketConnection} from './ReconnectableWebSocketConnection';
import {type PayloadOfEvent, realtimeEvents} from './realtimeEvents';
import {toISOStringWithOffset} from './toISOStringWithOffset';
import type {EventEnvelope, WsEventType} from './wsEventType';

type ConnectionType = 'socket' | 'polling' | undefined;

const MAX_RETRY = 3;
/** How long the socket waits for the first poll to tell where the stream stands. */
const CURSOR_TIME = 2 * timeInterval.second;
/** Until a socket is tried again that could not be opened. */
const SOCKET_PAUSE = timeInterval.minute;

/**
 * The channel through which the server speaks by itself. A socket brings the events; while there is
 * none they are polled. Both read one stream by its cursor, and each event is handed out once,
 * through `realtimeEvents`.
 */
export class EventsInbox {
  static readonly shared = singleton(() => new EventsInbox());
  /** After this long without events the stores are out of date. */
  static readonly ttl = 5 * timeInterval.minute;

  private readonly activeSubject = new BehaviorSubject(false);
  private readonly connectionTypeSubject = new BehaviorSubject<ConnectionType>(undefined);
  private readonly initializedSubject = new Subject<void>();
  private readonly staleSubject = new Subject<void>();
  private readonly gapSubject = new Subject<void>();
  private readonly socketSettledSubject = new ReplaySubject<void>(1);

  readonly active = this.activeSubject.pipe(distinctUntilChanged());
  readonly connectionType = this.connectionTypeSubject.pipe(distinctUntilChanged());
  readonly initialized = this.initializedSubject.asObservable();
  /** The channel is open again after a long pause. */
  readonly realtimeDataShouldBeInvalidated = this.staleSubject.asObservable();
  /** The server keeps no more of what came since the last event, which is lost. */
  readonly eventsMissed = this.gapSubject.asObservable();
  /** The socket has taken over, or has given up for now. */
  readonly webSocketFinishedInitializing = this.socketSettledSubject.asObservable();

  private userId = '';
  /** Position of the last event in the member's stream. */
  private timestamp?: string;
  private readonly delivered = new RecentSyncs();
  private connection?: ReconnectableWebSocketConnection;
  private nextConnection?: ReturnType<typeof setTimeout>;
  private eventsPoller?: EventsPoller;
  private disconnectedTime?: number;

  /** Opens the channel for a member; it closes, and forgets them, when the subscription ends. */
  start(subscription: Subscription, userId: string) {
    this.forgetMember();
    this.userId = userId;
    this.controlConnection(true);
    subscription.add(this.active.subscribe(isOpen => this.watchStaleness(isOpen)));
    subscription.add(
      NetworkConnection.shared()
        .type.pipe(
          filter(type => type !== NetworkConnectionType.Unknown),
          skip(1),
          filter(type => type !== NetworkConnectionType.None),
        )
        .subscribe(() => this.renew()),
    );
    subscription.add(() => {
      if (this.userId === userId) {
        this.forgetMember();
      }
    });
  }

  controlConnection(isOpen: boolean) {
    if (this.activeSubject.value === isOpen) {
      return;
    }
    this.activeSubject.next(isOpen);
    if (isOpen) {
      this.open();
    } else {
      this.close();
    }
  }

  get connectingToWebSocket() {
    return Boolean(this.connection) && this.connectionTypeSubject.value !== 'socket';
  }

  events<Type extends WsEventType>(type: Type) {
    return new Observable<PayloadOfEvent<Type>>(subscriber => {
      const listener = realtimeEvents.addListener(type, payload => subscriber.next(payload));
      return () => listener.remove();
    });
  }

  makeUrl(path: string, shard: number) {
    const sync = this.timestamp ? `?sync=${this.timestamp}` : '';
    return `${this.socketBase(shard)}/${path}${sync}`;
  }

  /** A server without encryption is a local one: it has no realtime host of its own. */
  private socketBase(shard: number) {
    if (buildSettings.realtimeBase) {
      return buildSettings.realtimeBase;
    }
    return api.protocol === 'http'
      ? `ws://${api.host}`
      : `wss://rt${shard}.${api.host.replace('api.', '').replace('apu.', '')}`;
  }

  private open() {
    // The socket continues where the first poll stands, so that nothing falls between the two.
    this.startPolling(() => this.connect());
    if (this.timestamp) {
      this.connect();
    } else {
      this.connectIn(CURSOR_TIME);
    }
  }

  private close() {
    clearTimeout(this.nextConnection);
    this.connection?.close();
    this.connection = undefined;
    this.eventsPoller?.stop();
    this.connectionTypeSubject.next(undefined);
  }

  /** A socket of the former network may stay silent for minutes without closing. */
  private renew() {
    if (this.activeSubject.value) {
      this.connection?.close();
      this.connection = undefined;
      this.startPolling();
      this.connect();
    }
  }

  private forgetMember() {
    this.controlConnection(false);
    this.eventsPoller?.setListener();
    this.eventsPoller = undefined;
    this.delivered.clear();
    this.timestamp = undefined;
    this.disconnectedTime = undefined;
    this.userId = '';
  }

  private startPolling(onFirstAnswer?: () => void) {
    this.eventsPoller ??= new EventsPoller(this.userId);
    this.eventsPoller.stop();
    this.eventsPoller.setListener(envelope => this.onEvent(envelope));
    this.eventsPoller.start(this.timestamp, onFirstAnswer);
    this.connectionTypeSubject.next('polling');
  }

  private connectIn(pause: number) {
    clearTimeout(this.nextConnection);
    this.nextConnection = setTimeout(() => this.connect(), pause);
  }

  private connect() {
    if (!this.activeSubject.value || this.connection) {
      return;
    }
    clearTimeout(this.nextConnection);
    this.connection = new ReconnectableWebSocketConnection({
      makeUrl: () =>
        this.makeUrl(`events/${this.userId}`, context.config.store.getState().sharding?.shard ?? 0),
      makeHeaders: () => ({
        ...api.authHeaders,
        'user-agent': api.userAgent,
        date: toISOStringWithOffset(new Date()),
      }),
      maxRetry: MAX_RETRY,
      onOpen: () => this.handOver(),
      onLost: () => this.startPolling(),
      onGiveUp: () => {
        this.connection = undefined;
        this.socketSettledSubject.next();
        this.connectIn(SOCKET_PAUSE);
      },
      onMessage: text => {
        const envelope = safetyJsonParse<EventEnvelope>(text);
        if (envelope) {
          this.onEvent(envelope);
        }
      },
    });
  }

  /** One more poll, for what came while the socket opened; then the socket is on its own. */
  private handOver() {
    const {connection} = this;
    this.connectionTypeSubject.next('socket');
    this.eventsPoller?.pollEvent(() => {
      if (connection === this.connection && this.connectionTypeSubject.value === 'socket') {
        this.eventsPoller?.stop();
        this.socketSettledSubject.next();
      }
    });
  }

  private onEvent(envelope: EventEnvelope) {
    const {type, label, payload, details, sync} = envelope;
    if (type === 'sync.reset') {
      this.timestamp = undefined;
      this.delivered.clear();
      this.gapSubject.next();
      return;
    }
    if (type === 'init') {
      // It names the place of the last event, which may still be on its way by the other road.
      this.initializedSubject.next();
    } else if (sync && !this.delivered.add(sync)) {
      return;
    }
    // Before the listeners: one of them may end the session.
    this.timestamp = sync || this.timestamp;
    const name = label || type;
    if (name) {
      realtimeEvents.emit(name, payload ?? details ?? {});
    }
  }

  private watchStaleness(isOpen: boolean) {
    if (!isOpen) {
      this.disconnectedTime = Date.now();
    } else if (this.disconnectedTime && Date.now() - this.disconnectedTime >= EventsInbox.ttl) {
      this.staleSubject.next();
    }
  }
}
