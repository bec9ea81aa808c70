/** What the waiting list decided for the member. */
export const NotificationState = {
  /** Nobody is signed in, or the questionnaire is not finished. */
  Initial: 'initial',
  /** The decision is pending. */
  ShouldNotify: 'should-notify',
  /** Let in. */
  NoNeedToNotify: 'no-need-to-notify',
  WaitingListBlocked: 'waiting-list-blocked',
} as const;
export type NotificationState = (typeof NotificationState)[keyof typeof NotificationState];
