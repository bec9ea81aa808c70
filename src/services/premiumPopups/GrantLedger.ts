export type Grant = {premiumDays: number; voziz: number};

type Source = 'history' | 'event';

const NOTHING: Grant = {premiumDays: 0, voziz: 0};

const less = (grant: Grant, other: Grant): Grant => ({
  premiumDays: Math.max(0, grant.premiumDays - other.premiumDays),
  voziz: Math.max(0, grant.voziz - other.voziz),
});

const plus = (grant: Grant, other: Grant): Grant => ({
  premiumDays: grant.premiumDays + other.premiumDays,
  voziz: grant.voziz + other.voziz,
});

/**
 * A grant may stand in the history and come as an event, and has no id. So what one source has told
 * is taken off what the other brings.
 */
export class GrantLedger {
  private told: Record<Source, Grant> = {history: NOTHING, event: NOTHING};

  /** What the member has not heard of yet. */
  newsIn(grant: Grant, source: Source) {
    const other = source === 'event' ? 'history' : 'event';
    const news = less(grant, this.told[other]);
    this.told[other] = less(this.told[other], grant);
    this.told[source] = plus(this.told[source], news);
    return news;
  }

  /** The server has cleared the history: an event from now on is a new grant. */
  forgetHistory() {
    this.told.history = NOTHING;
  }
}
