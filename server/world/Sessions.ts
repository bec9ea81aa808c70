import {randomUUID} from 'node:crypto';

/** Session tokens, and the tokens of reset links, which become sessions when they are used. */
export class Sessions {
  private readonly members = new Map<string, string>();
  private readonly resets = new Map<string, {memberId: string; until: number}>();

  open(memberId: string) {
    const token = randomUUID();
    this.members.set(token, memberId);
    return token;
  }

  memberOf(token: string): string | undefined {
    return this.members.get(token);
  }

  makeResetToken(memberId: string, lifetime = 60 * 60 * 1000) {
    const token = randomUUID();
    this.resets.set(token, {memberId, until: Date.now() + lifetime});
    return token;
  }

  /** "expired" is told apart, because the client words it differently. */
  useResetToken(token: string): string | 'expired' | undefined {
    const reset = this.resets.get(token);
    if (!reset) {
      return undefined;
    }
    if (reset.until < Date.now()) {
      return 'expired';
    }
    this.members.set(token, reset.memberId);
    return reset.memberId;
  }

  close(token: string) {
    this.members.delete(token);
  }

  closeAll(memberId: string) {
    for (const [token, id] of this.members) {
      if (id === memberId) {
        this.members.delete(token);
      }
    }
  }
}
