import type {ServerPackage} from '@/api/records';

export const PackageId = {
  Likes: 'like-orvel',
  FlashMessage: 'flash-message-orvel',
  FollowUp: 'followup-orvel',
  Boost: 'boost-orvel',
} as const;
export type PackageId = (typeof PackageId)[keyof typeof PackageId];

/** What Voziz buy. */
export const PACKAGES: ServerPackage[] = [
  {id: PackageId.Likes, price: 50, benefits: {likes: 30}},
  {id: PackageId.FlashMessage, price: 50, benefits: {}},
  {id: PackageId.FollowUp, price: 100, benefits: {}},
  {
    id: PackageId.Boost,
    price: 50,
    benefits: {ownedTags: [{tag: 'users.boosted', count: 1, ttl: '00:30:00'}]},
  },
];
