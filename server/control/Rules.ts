import type {WebSocket} from '@fastify/websocket';

export type Rule = {
  /** A request's method, or SOCKET for one that opens a socket. */
  method?: string;
  /** A pattern: "*" stands for one segment, "**" for the rest. */
  path: string;
  /** Patterns that these keys of the query have to match as well. */
  query?: Record<string, string>;
  /** How many requests it meets; without it, all. */
  times?: number;
  status?: number;
  body?: unknown;
  /** An empty `date` leaves that header out. */
  headers?: Record<string, string>;
  /** The request arrives so much later. */
  delayMs?: number;
  /** The answer is worked out at once and arrives so much later: other requests overtake it. */
  holdMs?: number;
  /** Never answer. */
  silent?: boolean;
  /** Break the connection off; a socket that is open when the rule comes counts as a request. */
  drop?: boolean;
  /** Break the answer off after so many bytes of its body. */
  breakAfter?: number;
};

type Active = Rule & {id: number; pattern: RegExp; left: number};

const toPattern = (path: string) =>
  new RegExp(
    `^${path
      .split('**')
      .map(part => part.split('*').map(escape).join('[^/]*'))
      .join('.*')}$`,
  );
const escape = (text: string) => text.replace(/[\\^$.|?+()[\]{}]/g, '\\$&');

const fitsQuery = ({query: wanted = {}}: Rule, query: Record<string, unknown>) =>
  Object.entries(wanted).every(
    ([name, pattern]) => name in query && toPattern(pattern).test(String(query[name])),
  );

/** Failures on demand: the newest rule that fits a request decides how it is treated. */
export class Rules {
  private rules: Active[] = [];
  private lastId = 0;
  private readonly sockets = new Map<WebSocket, string>();

  add(rule: Rule) {
    this.lastId += 1;
    this.rules.unshift({
      ...rule,
      id: this.lastId,
      pattern: toPattern(rule.path),
      left: rule.times ?? Number.POSITIVE_INFINITY,
    });
    if (rule.drop) {
      for (const [socket, path] of this.sockets) {
        if (this.take('SOCKET', path)?.drop) {
          socket.terminate();
        }
      }
    }
    return this.lastId;
  }

  /** Keeps an open socket in mind, so that a rule can break it off. */
  watch(socket: WebSocket, path: string) {
    this.sockets.set(socket, path);
    socket.on('close', () => this.sockets.delete(socket));
  }

  remove(id?: number) {
    this.rules = id === undefined ? [] : this.rules.filter(rule => rule.id !== id);
  }

  take(method: string, path: string, query: Record<string, unknown> = {}): Rule | undefined {
    const rule = this.rules.find(
      candidate =>
        candidate.left > 0 &&
        (!candidate.method || candidate.method.toUpperCase() === method) &&
        candidate.pattern.test(path) &&
        fitsQuery(candidate, query),
    );
    if (rule) {
      rule.left -= 1;
    }
    return rule;
  }
}
