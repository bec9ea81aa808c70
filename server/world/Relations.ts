import {UserPersonalTagType, UserTagType} from '@/api/enumerations';

export type Relation =
  typeof UserTagType.Like | typeof UserTagType.Blocked | typeof UserPersonalTagType.Match;

/** Tags that one member has put on another: a like, a match (always both ways), a block. */
export class Relations {
  private readonly tags = new Map<string, Map<string, Set<Relation>>>();

  of(from: string, to: string): Relation[] {
    return [...(this.tags.get(from)?.get(to) ?? [])];
  }

  has(from: string, to: string, tag: Relation) {
    return this.tags.get(from)?.get(to)?.has(tag) ?? false;
  }

  likes(from: string, to: string) {
    return this.has(from, to, UserTagType.Like);
  }

  isMatch(a: string, b: string) {
    return this.has(a, b, UserPersonalTagType.Match);
  }

  /** Either of the two has blocked the other. */
  isBlocked(a: string, b: string) {
    return this.has(a, b, UserTagType.Blocked) || this.has(b, a, UserTagType.Blocked);
  }

  put(from: string, to: string, tag: Relation) {
    const targets = this.tags.get(from) ?? new Map<string, Set<Relation>>();
    const tags = targets.get(to) ?? new Set<Relation>();
    this.tags.set(from, targets.set(to, tags.add(tag)));
  }

  match(a: string, b: string) {
    this.put(a, b, UserPersonalTagType.Match);
    this.put(b, a, UserPersonalTagType.Match);
  }

  /** Likes and the match between the two are over; blocks stay. */
  separate(a: string, b: string) {
    for (const tags of [this.tags.get(a)?.get(b), this.tags.get(b)?.get(a)]) {
      tags?.delete(UserTagType.Like);
      tags?.delete(UserPersonalTagType.Match);
    }
  }

  forget(member: string) {
    this.tags.delete(member);
    for (const targets of this.tags.values()) {
      targets.delete(member);
    }
  }
}
