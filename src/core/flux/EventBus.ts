/*
 * Calls the handlers registered under a name with the payload that is emitted for it; a name
 * without handlers is ignored.
 */
import {guard} from '../guard';

type Handler = (payload: never) => void;

/** Names mapped to handlers; one that throws stops no other. */
export class EventBus {
  private readonly handlers = new Map<string, Set<Handler>>();

  emit(name: string, payload?: unknown) {
    // The copy fixes who is called: handlers added or removed during the round count from the next
    // one.
    for (const handler of [...(this.handlers.get(name) ?? [])]) {
      guard(`Listener of "${name}"`, () => handler(payload as never));
    }
  }

  addListener<Payload>(name: string, handler: (payload: Payload) => void) {
    const handlers = this.handlers.get(name) ?? new Set();
    handlers.add(handler);
    this.handlers.set(name, handlers);
    return {remove: () => this.removeListener(name, handler)};
  }

  removeListener<Payload>(name: string, handler: (payload: Payload) => void) {
    this.handlers.get(name)?.delete(handler);
  }
}
