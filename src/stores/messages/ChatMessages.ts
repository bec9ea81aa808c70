import type {ChatMessage} from './chatMessage';

type Part = Readonly<Record<string, ChatMessage>>;

const PARTS = 256;

const partOf = (tag: string) => {
  let hash = 0;
  for (let index = 0; index < tag.length; index += 1) {
    hash = (hash * 31 + tag.charCodeAt(index)) | 0;
  }
  return hash & (PARTS - 1);
};

/**
 * A chat's messages by their tag. It never changes: each change gives a new one that shares most of
 * its parts with the former, so that a message costs the same in a chat of ten thousand.
 */
export class ChatMessages {
  static readonly none = new ChatMessages(Array(PARTS).fill(undefined));

  private constructor(private readonly parts: readonly (Part | undefined)[]) {}

  get(tag: string): ChatMessage | undefined {
    return this.parts[partOf(tag)]?.[tag];
  }

  with(messages: readonly ChatMessage[]) {
    return this.change(messages.map(message => [message.tag, message]));
  }

  without(tag: string) {
    return this.change([[tag, undefined]]);
  }

  private change(changes: [tag: string, message: ChatMessage | undefined][]) {
    const parts = [...this.parts];
    const copied = new Map<number, Record<string, ChatMessage>>();
    for (const [tag, message] of changes) {
      const index = partOf(tag);
      const part = copied.get(index) ?? {...parts[index]};
      copied.set(index, part);
      parts[index] = part;
      if (message) {
        part[tag] = message;
      } else {
        delete part[tag];
      }
    }
    return new ChatMessages(parts);
  }
}
