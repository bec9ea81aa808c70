import {timeInterval} from '@/core/timeInterval';
import {events} from '../namespaces/product';
import type {EventEnvelope} from './wsEventType';

const PAUSE = 2 * timeInterval.second;

type Callback = (isAnswered: boolean) => void;

/** Asks for a member's realtime events again and again, one request at a time. */
export class EventsPoller {
  private token?: string;
  private isFetching = false;
  private shouldStop = true;
  private listener?: (envelope: EventEnvelope) => void;
  private timer?: ReturnType<typeof setTimeout>;

  constructor(readonly userId: string) {}

  isStarted() {
    return !this.shouldStop;
  }

  setListener(listener?: (envelope: EventEnvelope) => void) {
    this.listener = listener;
  }

  /** Continues after `cursor`; an empty one starts from now. */
  start(cursor: string | undefined, callback?: Callback) {
    this.token = cursor;
    this.shouldStop = false;
    this.pollEvent(callback);
  }

  stop() {
    this.shouldStop = true;
    clearTimeout(this.timer);
  }

  /** One poll now; the callback hears whether an answer came. */
  async pollEvent(callback?: Callback) {
    if (this.isFetching || !this.userId) {
      callback?.(false);
      return;
    }
    this.isFetching = true;
    const isAnswered = await this.fetch();
    this.isFetching = false;
    callback?.(isAnswered);
    // After the callback, which may stop the polling.
    if (!this.shouldStop) {
      clearTimeout(this.timer);
      this.timer = setTimeout(() => this.pollEvent(), PAUSE);
    }
  }

  private async fetch() {
    let envelopes: EventEnvelope[];
    try {
      const {data} = await events(this.userId).get(this.token ? {sync: this.token} : {});
      envelopes = Array.isArray(data) ? data : [];
    } catch {
      return false;
    }
    for (const envelope of envelopes) {
      this.listener?.(envelope);
      this.token = envelope.type === 'sync.reset' ? undefined : envelope.sync || this.token;
    }
    return true;
  }
}
