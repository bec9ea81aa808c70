import {ageFromBirthDate} from '@/core/utilities/ageFromBirthDate';
import type {ServerEventMember, ServerMember, ServerPartner, ServerPreferences} from '../records';
import {formatLocation} from './formatLocation';
import {type MediaItem, mediaAdapter, type Thumbnail, thumbnailOf} from './media';

/** A partner's profile that a member has linked to the own one. */
export type Partner = Omit<ServerPartner, 'media'> & Thumbnail & {media?: MediaItem[]};

/** Another member. Preferences stand beside the other fields under the server's names. */
export type User = Pick<
  ServerMember,
  | 'id'
  | 'name'
  | 'gender'
  | 'isPopular'
  | 'country'
  | 'city'
  | 'state'
  | 'height'
  | 'interests'
  | 'lastOnline'
  | 'isAi'
> &
  ServerPreferences &
  Thumbnail & {
    userId: string;
    formattedLocation: string;
    media?: MediaItem[];
    /** The search tells only the age. */
    birthday?: ServerMember['birthday'];
    age?: number;
    /** In kilometres. */
    distance?: number;
    hasPartner?: boolean;
    partners?: Partner[];
    hasApprovedPhoto: boolean;
    /** Known only from the event feed. */
    isVerified?: boolean;
    isSubscriber?: boolean;
    isMatch?: boolean;
  };

export const partnerAdapter = ({media, ...partner}: ServerPartner): Partner => ({
  ...partner,
  ...(media && {media: mediaAdapter(media)}),
  ...thumbnailOf(media),
});

const adapt = (
  member: ServerMember,
  afterBirthday: Partial<User>,
  afterPreferences: Partial<User>,
): User => {
  const {id, city, state, country, media, preferences} = member;
  const picture = thumbnailOf(media);
  return {
    id,
    name: member.name,
    gender: member.gender,
    birthday: member.birthday,
    ...afterBirthday,
    isPopular: member.isPopular,
    country,
    city,
    state,
    formattedLocation: formatLocation({city, state, country}),
    height: member.height,
    ...(media && {media: mediaAdapter(media)}),
    userId: id,
    ...picture,
    age: ageFromBirthDate(member.birthday),
    interests: member.interests,
    ...(preferences && {hasPartner: preferences.partner, ...preferences}),
    ...afterPreferences,
    lastOnline: member.lastOnline,
    isAi: member.isAi,
    partners: member.partners?.map(partnerAdapter),
    hasApprovedPhoto: Boolean(picture.thumbnail),
  };
};

/** `distance` in kilometres. */
export const userAdapter = (member: ServerMember, distance?: number | null): User =>
  adapt(member, {}, typeof distance === 'number' ? {distance} : {});

/** The other member inside an entry of the event feed. */
export const userDetailsAdapter = (member: ServerEventMember): User =>
  adapt(
    member,
    {isVerified: member.isVerified, isSubscriber: member.isSubscriber},
    {distance: member.distance, isMatch: member.isMatch},
  );
