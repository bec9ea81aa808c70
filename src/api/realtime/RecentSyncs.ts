const KEPT = 1000;

/** The latest positions of the event stream that have been handed out, at least the last 1000. */
export class RecentSyncs {
  private newer = new Set<string>();
  private older = new Set<string>();

  /** Whether it was not there yet. */
  add(sync: string) {
    if (this.newer.has(sync) || this.older.has(sync)) {
      return false;
    }
    if (this.newer.size === KEPT) {
      this.older = this.newer;
      this.newer = new Set();
    }
    this.newer.add(sync);
    return true;
  }

  clear() {
    this.newer.clear();
    this.older.clear();
  }
}
