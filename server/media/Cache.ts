/** Keeps what is costly to make, and forgets what nobody asked for the longest time. */
export class Cache<T> {
  private readonly kept = new Map<string, Promise<T>>();

  constructor(private readonly size: number) {}

  get(key: string, make: () => Promise<T>): Promise<T> {
    const made = this.kept.get(key) ?? make();
    this.kept.delete(key);
    this.kept.set(key, made);
    made.catch(() => this.kept.delete(key));
    for (const oldest of this.kept.keys()) {
      if (this.kept.size <= this.size) {
        break;
      }
      this.kept.delete(oldest);
    }
    return made;
  }
}
