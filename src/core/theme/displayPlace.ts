/** Where another member's profile is shown. */
export const DisplayPlace = {
  Chat: 'chat',
  Feed: 'feed',
  Likes: 'likes',
  Profile: 'profile',
  ProfileVisitors: 'profile-visitors',
  Account: 'account',
  WantToMeet: 'want-to-meet',
} as const;
export type DisplayPlace = (typeof DisplayPlace)[keyof typeof DisplayPlace];
