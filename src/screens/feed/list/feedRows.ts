import type {ListHandle} from '@/components/list';
import type {FeedState} from '@/stores/feed/feedState';

/** A member's id, or `SUGGESTED`. The suggested member may be among the others as well. */
export type FeedRow = string;
export type FeedListHandle = ListHandle<FeedRow>;

export const SUGGESTED: FeedRow = 'suggested';

type Members = Pick<FeedState, 'usersIds'> & {hasSuggestion: boolean};

/**
 * The pages of the list. A suggested member is a row and not the list's header, so that the card in
 * view stays there when the suggestion comes or goes.
 */
export const feedRows = ({usersIds, hasSuggestion}: Members): readonly FeedRow[] =>
  hasSuggestion ? [SUGGESTED, ...usersIds] : usersIds;

/** A page's index among the feed's own members: -1 for the suggested one. */
export const feedIndexOf = (page: number, rows: readonly FeedRow[]) =>
  rows[0] === SUGGESTED ? page - 1 : page;

/**
 * Where the list stands after its rows have changed, which no scroll event tells: at the top it stays
 * there, elsewhere with its card, and the place of a card that has left is taken by the next.
 */
export const pageAfterChange = (
  page: number,
  before: readonly FeedRow[],
  after: readonly FeedRow[],
) => {
  if (page === 0) {
    return 0;
  }
  const row = before[page];
  const kept = row === undefined ? -1 : after.indexOf(row);
  return kept >= 0 ? kept : before.slice(0, page).filter(above => after.includes(above)).length;
};
