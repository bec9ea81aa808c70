import isEqual from 'fast-deep-equal';

/** Tells, once a load is answered, whether the payload would undo a change that is newer. */
export type IsOvertaken = (payload: unknown) => boolean;

/** Called when a load starts, with its arguments. */
export type WatchLoad = (args: unknown[]) => IsOvertaken;

/** Changes of one store that show before the server has them. */
export class EarlyChanges {
  private underWay = 0;
  /** Counts their beginnings and ends. */
  private steps = 0;
  private waiting: (() => void)[] = [];

  /** The result ends the change; only its first call counts. */
  begin() {
    let isOpen = true;
    this.count(1);
    return () => {
      if (isOpen) {
        isOpen = false;
        this.count(-1);
      }
    };
  }

  /** The result tells whether one has been under way since. */
  watch() {
    const {steps} = this;
    return () => this.underWay > 0 || this.steps !== steps;
  }

  /** Runs `work` as soon as the server has answered them all. */
  whenAnswered(work: () => void) {
    if (this.underWay > 0) {
      this.waiting.push(work);
    } else {
      work();
    }
  }

  private count(step: number) {
    this.underWay += step;
    this.steps += 1;
    if (this.underWay === 0) {
      this.waiting.splice(0).forEach(work => work());
    }
  }
}

type Spec = {
  /** The part of the state that the load brings. */
  read: (...args: unknown[]) => unknown;
  /** The same, as the payload would make it. */
  readAfter: (payload: unknown, ...args: unknown[]) => unknown;
  earlyChanges: EarlyChanges;
};

/**
 * An answer is older than a change when its part of the state is no longer as it was at the request.
 * One that agrees with the state can undo nothing, so two loads of the same thing cost no third.
 */
export const watchLoad =
  ({read, readAfter, earlyChanges}: Spec): WatchLoad =>
  args => {
    const before = read(...args);
    // A list that was changed and changed back is a new one; only what `read` builds is compared.
    const isBuilt = read(...args) !== before;
    const hasEarlyChange = earlyChanges.watch();
    return payload => {
      const now = read(...args);
      const hasChanged = isBuilt ? !isEqual(now, before) : now !== before;
      return (hasChanged || hasEarlyChange()) && !isEqual(readAfter(payload, ...args), now);
    };
  };
