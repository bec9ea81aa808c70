import {timeInterval} from '@/core/timeInterval';
import {openSocket} from '@/platform/socket';

type Options = {
  /** Both are asked for anew at each attempt: cursor and token may have changed. */
  makeUrl: () => string;
  makeHeaders: () => Record<string, string>;
  maxRetry: number;
  onOpen: () => void;
  /** An open socket has closed; the next attempt is under way. */
  onLost: () => void;
  onMessage: (text: string) => void;
  /** As many retries as allowed have failed; nothing more comes from here. */
  onGiveUp: () => void;
};

/** A socket that opens itself again, with growing pauses. After `close` it calls nobody any more. */
export class ReconnectableWebSocketConnection {
  private socket?: WebSocket;
  private timer?: ReturnType<typeof setTimeout>;
  private retries = 0;

  constructor(private readonly options: Options) {
    this.connect();
  }

  close() {
    clearTimeout(this.timer);
    const {socket} = this;
    this.socket = undefined;
    socket?.close();
  }

  private connect() {
    const {makeUrl, makeHeaders, onOpen, onMessage, onLost} = this.options;
    const socket = openSocket(makeUrl(), makeHeaders());
    this.socket = socket;
    const isCurrent = () => this.socket === socket;
    let wasOpen = false;

    socket.onopen = () => {
      if (isCurrent()) {
        wasOpen = true;
        this.retries = 0;
        onOpen();
      }
    };
    socket.onmessage = ({data}) => {
      if (isCurrent() && data) {
        onMessage(String(data));
      }
    };
    // A failed attempt ends here as well.
    socket.onclose = () => {
      if (!isCurrent()) {
        return;
      }
      this.socket = undefined;
      this.retry();
      if (wasOpen) {
        onLost();
      }
    };
  }

  private retry() {
    if (this.retries === this.options.maxRetry) {
      this.options.onGiveUp();
      return;
    }
    this.timer = setTimeout(() => this.connect(), timeInterval.second * 2 ** this.retries);
    this.retries += 1;
  }
}
