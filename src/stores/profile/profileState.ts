import {
  type EveryField,
  formatLocation,
  type MediaItem,
  mediaAdapter,
  notHiddenNotSpicy,
  type Partner,
  partnerAdapter,
  thumbnailFilter,
  thumbnailNotHidden,
} from '@/api/adapters';
import {MediaType} from '@/api/enumerations';
import type {ServerMember, ServerOwnMember} from '@/api/records';
import {ageFromBirthDate} from '@/core/utilities/ageFromBirthDate';
import {getMediaBlurHash} from '@/core/utilities/mediaTags';

/** What the server's record has under the same name. The preferences have a store of their own. */
type Copied = Omit<ServerOwnMember, 'media' | 'partners' | 'preferences' | 'registration-date'>;

/** A member's profile as screens show and edit it; without fields until it has been loaded. */
export type UserProfile = Partial<Copied> & {
  userId?: string;
  age?: number;
  formattedLocation?: string;
  media?: MediaItem[];
  thumbnail?: string | null;
  thumbnailType?: MediaType;
  thumbnailBlurHash?: string;
  partners?: Partner[];
  hasApprovedPhoto?: boolean;
  registrationDate?: string;
};

/** The profile as the server has it. Its own member sees the chosen picture even while it is hidden. */
export const apiUserProfileAdapter = (
  member: ServerMember & Partial<ServerOwnMember>,
  previous: UserProfile,
): UserProfile & EveryField<Copied> => {
  const {id, city, state, country, media} = member;
  const thumbnail = media?.find(thumbnailFilter);
  return {
    ...previous,
    id,
    userId: id,
    name: member.name,
    gender: member.gender,
    birthday: member.birthday,
    isPopular: member.isPopular,
    country,
    city,
    state,
    formattedLocation: formatLocation({city, state, country}),
    height: member.height,
    ...(media && {media: mediaAdapter(media)}),
    interests: member.interests,
    latitude: member.latitude,
    longitude: member.longitude,
    lastOnline: member.lastOnline,
    isAi: member.isAi,
    partners: member.partners?.map(partnerAdapter),
    thumbnail: thumbnail?.baseName ?? null,
    thumbnailType: thumbnail?.mediaType.startsWith('image') ? MediaType.Image : MediaType.Video,
    thumbnailBlurHash: getMediaBlurHash(thumbnail?.tags),
    hasApprovedPhoto:
      media?.some(item => thumbnailNotHidden(item) || notHiddenNotSpicy(item)) ?? false,
    registrationDate: member['registration-date'],
    age: ageFromBirthDate(member.birthday) || previous.age,
  };
};

/** A change of some fields; a new birthday brings a new age. */
export const userProfileAdapter = (change: UserProfile, previous: UserProfile): UserProfile => ({
  ...previous,
  ...change,
  age: ageFromBirthDate(change.birthday) || previous.age,
});
