import type {ChatMessage} from './chatMessage';

const PARTS = 512;

const partOf = (tag: string) => {
  let hash = 0;
  for (let index = 0; index < tag.length; index += 1) {
    hash = (hash * 31 + tag.charCodeAt(index)) | 0;
  }
  return hash & (PARTS - 1);
};

/**
 * A chat's messages by their tag. It never changes: each change gives a new one that shares all but
 * a small part with the former, so that a message costs the same in a chat of ten thousand.
 */
export class ChatMessages {
  static readonly none = new ChatMessages(Array(PARTS).fill([]));

  private constructor(private readonly parts: readonly (readonly ChatMessage[])[]) {}

  get(tag: string): ChatMessage | undefined {
    return this.parts[partOf(tag)]?.find(message => message.tag === tag);
  }

  with(messages: readonly ChatMessage[]) {
    const parts = [...this.parts];
    for (const message of messages) {
      const part = partOf(message.tag);
      parts[part] = [...others(parts[part], message.tag), message];
    }
    return new ChatMessages(parts);
  }

  without(tag: string) {
    const parts = [...this.parts];
    parts[partOf(tag)] = others(parts[partOf(tag)], tag);
    return new ChatMessages(parts);
  }
}

const others = (part: readonly ChatMessage[] = [], tag: string) =>
  part.filter(message => message.tag !== tag);
