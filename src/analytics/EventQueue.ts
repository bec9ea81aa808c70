import AsyncStorage from '@react-native-async-storage/async-storage';
import {makeTurns} from '@/core/inTurn';

export type QueuedEvent = {
  event: string;
  payload?: Record<string, unknown>;
  timestamp: number;
  uuid: string;
};

const KEY = 'redevu';

/**
 * Events that wait on the device until a member is known. Adding and taking read the whole list and
 * write it back, so they run one after the other: two at a time would lose events.
 */
export class EventQueue {
  /** An analytics event is not worth a message: what fails is lost. */
  private readonly inTurn = makeTurns();

  add(event: QueuedEvent) {
    this.inTurn(async () => {
      await AsyncStorage.setItem(KEY, JSON.stringify([...(await this.read()), event]));
    });
  }

  /** Hands over every waiting event, oldest first, and empties the list. */
  takeAll(send: (event: QueuedEvent) => void) {
    this.inTurn(async () => {
      for (const event of await this.read()) {
        send(event);
      }
      await AsyncStorage.setItem(KEY, 'null');
    });
  }

  private async read(): Promise<QueuedEvent[]> {
    const text = await AsyncStorage.getItem(KEY);
    // Text that does not parse fails the work at hand and stays as it is.
    return text ? (JSON.parse(text) ?? []) : [];
  }
}
