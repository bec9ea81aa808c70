import {ApiMessageDeliveryStatus as Status} from '@/api/enumerations';
import type {ServerMessage} from '@/api/records';
import type {GameState} from './CardGame';

/** The messages between two members, oldest first, and what their prices depend on. */
export class Dialog {
  game: GameState = {};
  isSafeModeOff = false;
  private messages: ServerMessage[] = [];
  private readonly byId = new Map<number, ServerMessage>();
  private readonly byTag = new Map<string, ServerMessage>();
  private readonly delivered = new Map<string, number>();
  /** Who wrote last, and how many messages in a row. */
  private run = {by: '', length: 0};
  /** Up to when each member has cleared their own side. */
  private readonly clearedAt = new Map<string, number>();

  constructor(readonly members: readonly [string, string]) {}

  get last(): ServerMessage | undefined {
    return this.messages.findLast(message => message.status === Status.Delivered);
  }

  /** The newest message of one member that can still be seen. */
  lastFrom(sender: string): ServerMessage | undefined {
    return this.messages.findLast(
      message =>
        message.sender === sender &&
        message.status === Status.Delivered &&
        !message.meta?.deletedBy,
    );
  }

  otherThan(member: string) {
    return this.members[0] === member ? this.members[1] : this.members[0];
  }

  find(id: number) {
    return this.byId.get(id);
  }

  findTag(tag: string) {
    return this.byTag.get(tag);
  }

  /** Newest first. What was not delivered is seen by its sender only. */
  page(reader: string, omit: number, select: number): ServerMessage[] {
    const clearedAt = this.clearedAt.get(reader) ?? 0;
    const page: ServerMessage[] = [];
    let omitted = 0;
    for (let index = this.messages.length - 1; index >= 0 && page.length < select; index -= 1) {
      const message = this.messages[index] as ServerMessage;
      if (message.timestamp <= clearedAt) {
        break;
      }
      if (message.sender !== reader && message.status !== Status.Delivered) {
        continue;
      }
      if (omitted < omit) {
        omitted += 1;
      } else {
        page.push(message);
      }
    }
    return page;
  }

  /** Times never repeat within a dialog, so that every client sorts its messages the same way. */
  nextTimestamp(at = Date.now()) {
    return Math.max(at, (this.messages.at(-1)?.timestamp ?? 0) + 1);
  }

  /** A message that was sent again moves to the end. */
  add(message: ServerMessage) {
    const former = this.byTag.get(message.tag);
    if (former) {
      this.messages.splice(this.messages.lastIndexOf(former), 1);
    }
    this.messages.push(message);
    this.byId.set(message.id, message);
    this.byTag.set(message.tag, message);
  }

  /** Counts a delivered message, which is also the answer to what the other member wrote. */
  count(sender: string) {
    this.delivered.set(sender, this.deliveredBy(sender) + 1);
    this.run = {by: sender, length: this.unansweredOf(sender) + 1};
  }

  deliveredBy(member: string) {
    return this.delivered.get(member) ?? 0;
  }

  unansweredOf(member: string) {
    return this.run.by === member ? this.run.length : 0;
  }

  get isKnown() {
    return this.delivered.size > 0;
  }

  /** Marks the message and the unread ones before it; tells whether any was unread. */
  read(message: ServerMessage): boolean {
    let hasChanged = false;
    for (let index = this.messages.lastIndexOf(message); index >= 0; index -= 1) {
      const earlier = this.messages[index] as ServerMessage;
      if (earlier.sender === message.sender && earlier.status === Status.Delivered) {
        if (earlier.read) {
          break;
        }
        earlier.read = true;
        hasChanged = true;
      }
    }
    return hasChanged;
  }

  clear() {
    this.messages = [];
    this.byId.clear();
    this.byTag.clear();
    this.game = {};
  }

  /** The other member keeps the messages. */
  clearFor(member: string) {
    this.clearedAt.set(member, this.messages.at(-1)?.timestamp ?? 0);
  }
}
