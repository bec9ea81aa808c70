/** What happens later, so that a reset can call it off. */
export class Timers {
  private readonly running = new Set<NodeJS.Timeout>();

  after(milliseconds: number, work: () => void) {
    const timer = setTimeout(() => {
      this.running.delete(timer);
      work();
    }, milliseconds);
    this.running.add(timer);
    return () => {
      clearTimeout(timer);
      this.running.delete(timer);
    };
  }

  clear() {
    this.running.forEach(clearTimeout);
    this.running.clear();
  }
}
