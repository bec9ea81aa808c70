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

/** What a member does towards another one, as the server counts it. */
export const WinkType = {
  LikeUser: 'users.like',
  ExamineUser: 'users.examined',
  SearchExamineUser: 'search.examined',
  ContemplateUser: 'dialogs.contemplated',
  SendInvite: 'dialogs.message.invite',
} as const;
export type WinkType = (typeof WinkType)[keyof typeof WinkType];
