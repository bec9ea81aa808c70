/** Entries of a member's event feed. */
export const UserEventType = {
  Contact: 'message',
  Like: 'like.user',
  SuperLike: 'super.like.user',
  MyLike: 'my.like.user',
  Match: 'match',
  UserExamined: 'user.examined',
} as const;
export type UserEventType = (typeof UserEventType)[keyof typeof UserEventType];
