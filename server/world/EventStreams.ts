import type {EventEnvelope, WsEventType} from '@/api/realtime/wsEventType';

type Entry = {
  position: number;
  at: number;
  envelope: EventEnvelope;
  /** Token of the session that knows already; the others are told. */
  author?: string;
};
type Listener = {session: string; hear: (envelope: EventEnvelope) => void};

const KEPT_FOR = 60 * 60 * 1000;

/**
 * Each member's stream of realtime events. Sockets and polls read the same stream, so a cursor
 * taken from one continues on the other.
 */
export class EventStreams {
  /** Differs at every start, so that a cursor of an earlier run is recognised as unknown. */
  private readonly run = Math.random().toString(36).slice(2, 6).padEnd(4, 'x');
  private position = 1;
  private readonly entries = new Map<string, Entry[]>();
  /** Position of each member's newest event that was too old to be kept. */
  private readonly forgotten = new Map<string, number>();
  private readonly listeners = new Map<string, Set<Listener>>();

  send(memberId: string, type: WsEventType | string, payload: unknown = {}, author?: string) {
    this.position += 1;
    const envelope: EventEnvelope = {type, payload, sync: this.cursor()};
    this.kept(memberId).push({position: this.position, at: Date.now(), envelope, author});
    for (const {session, hear} of this.listeners.get(memberId) ?? []) {
      if (session !== author) {
        hear(envelope);
      }
    }
  }

  cursor() {
    return `${this.run}z${this.position}`;
  }

  /** What a client that comes with `sync` has to be told first. */
  catchUp(memberId: string, session: string, sync: string | undefined): EventEnvelope[] {
    if (!sync) {
      return [{type: 'init', sync: this.cursor()}];
    }
    // The run's own letters may hold a "z" too.
    const [, run, position] = sync.match(/^(.{4})z(\d+)$/) ?? [];
    const kept = this.kept(memberId);
    const hasMissed = Number(position) < (this.forgotten.get(memberId) ?? 0);
    if (run !== this.run || Number(position) > this.position || hasMissed) {
      return [{type: 'sync.reset'}, {type: 'init', sync: this.cursor()}];
    }
    return kept
      .filter(({position: at, author}) => at > Number(position) && author !== session)
      .map(entry => entry.envelope);
  }

  listen(memberId: string, hear: Listener['hear'], session = '') {
    const listener = {session, hear};
    const listeners = this.listeners.get(memberId) ?? new Set<Listener>();
    listeners.add(listener);
    this.listeners.set(memberId, listeners);
    return () => listeners.delete(listener);
  }

  hasListener(memberId: string) {
    return Boolean(this.listeners.get(memberId)?.size);
  }

  private kept(memberId: string) {
    const kept = this.entries.get(memberId) ?? [];
    this.entries.set(memberId, kept);
    while (kept[0] && Date.now() - kept[0].at >= KEPT_FOR) {
      this.forgotten.set(memberId, kept[0].position);
      kept.shift();
    }
    return kept;
  }
}
