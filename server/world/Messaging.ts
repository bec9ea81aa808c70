type Fields = Record<string, string>;
type Listener = (fields: Fields) => void;

/** For each device that is away. */
const KEPT = 20;

/** Plays the messaging service for the browser version: it brings pushes to a token's page. */
export class Messaging {
  private readonly listeners = new Map<string, Listener>();
  private readonly waiting = new Map<string, Fields[]>();

  send(token: string, fields: Fields) {
    const listener = this.listeners.get(token);
    if (listener) {
      listener(fields);
    } else {
      this.waiting.set(token, [...(this.waiting.get(token) ?? []), fields].slice(-KEPT));
    }
  }

  /** Begins with what has waited. Gives a function that ends it. */
  listen(token: string, listener: Listener) {
    this.listeners.set(token, listener);
    this.waiting.get(token)?.forEach(listener);
    this.waiting.delete(token);
    return () => this.listeners.get(token) === listener && this.listeners.delete(token);
  }
}
