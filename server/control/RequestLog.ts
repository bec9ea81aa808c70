export type LogEntry = {
  n: number;
  method: string;
  path: string;
  query: Record<string, unknown>;
  headers: Record<string, unknown>;
  body?: unknown;
  status?: number;
};

const KEPT = 20_000;

/** Every request in order of arrival; mails and pushes stand among them as MAIL and PUSH. */
export class RequestLog {
  private entries: LogEntry[] = [];
  private count = 0;

  add(entry: Omit<LogEntry, 'n'>): LogEntry {
    this.count += 1;
    const logged = {n: this.count, ...entry};
    this.entries.push(logged);
    if (this.entries.length > KEPT) {
      this.entries.splice(0, KEPT / 2);
    }
    return logged;
  }

  after(n = 0) {
    return this.entries.filter(entry => entry.n > n);
  }

  clear() {
    this.entries = [];
  }
}
